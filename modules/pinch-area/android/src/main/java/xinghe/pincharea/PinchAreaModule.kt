package xinghe.pincharea

import android.content.Context
import android.view.MotionEvent
import expo.modules.kotlin.AppContext
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.views.ExpoView

class PinchAreaModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PinchArea")
    View(PinchArea::class) {}
  }
}

/**
 * Keeps a gesture of two fingers from whatever scrolls around it. The app's JavaScript can't do that: it claims the
 * gesture a few frames later, when a scroll view may have taken it already, and gives it up as soon as the first finger
 * is lifted.
 */
class PinchArea(context: Context, appContext: AppContext) : ExpoView(context, appContext) {
  private var isPinched = false

  override fun dispatchTouchEvent(event: MotionEvent): Boolean {
    when (event.actionMasked) {
      MotionEvent.ACTION_POINTER_DOWN -> isPinched = true
      MotionEvent.ACTION_DOWN, MotionEvent.ACTION_UP, MotionEvent.ACTION_CANCEL -> isPinched = false
    }
    if (isPinched) requestDisallowInterceptTouchEvent(true)
    return super.dispatchTouchEvent(event)
  }

  override fun requestDisallowInterceptTouchEvent(disallowIntercept: Boolean) {
    super.requestDisallowInterceptTouchEvent(disallowIntercept || isPinched)
  }
}
