/** A browser plays a stream only through an element. */
export const HeardStream = ({ stream }: { stream: MediaStream }) => (
  <audio
    autoPlay
    ref={element => {
      if (element && element.srcObject !== stream) element.srcObject = stream;
    }}
  />
);
