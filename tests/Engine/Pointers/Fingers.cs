/*
 * Drives the pointer handling of a world that has no window. The constructor sizes the view and
 * builds a canvas, Add and AddListener put rectangles on it, and Frame posts records, advances the
 * input and steps the world. The listeners write lines such as "button down" into the one list
 * Heard, which Take hands over and empties. A test therefore builds its scene, sends frames,
 * compares what Take returns and disposes the world at the end.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Tests.Engine.Pointers;

/// <summary>A canvas without a screen. Tests touch it with the same input records that a player's fingers make.</summary>
internal sealed class Fingers : IDisposable
{
    private const float FrameSeconds = .02f;

    public readonly World World = new();
    public readonly List<string> Heard = [];
    public readonly Transform Canvas;

    public Fingers(int width = 1280, int height = 720)
    {
        World.view.Resize(width, height);
        SceneObject canvas = new("canvas", rectangle: true);
        canvas.Add<CanvasRoot>();
        Canvas = canvas.transform;
    }

    /// <summary>A rectangle in units from the parent's lower left corner.</summary>
    public SceneObject Add(string name, float x, float y, float width, float height, Transform? parent = null)
    {
        SceneObject made = new(name, parent ?? Canvas, rectangle: true);
        made.rectangle.Pin(Vector2.Zero, new(x, y), new(width, height));
        return made;
    }

    /// <summary>
    /// Only the word "drag" in deafTo has an effect; other words change nothing.
    /// </summary>
    public SceneObject AddListener(
        string name,
        float x,
        float y,
        float width,
        float height,
        Transform? parent = null,
        params string[] deafTo
    )
    {
        SceneObject made = Add(name, x, y, width, height, parent);
        made.Add<TouchArea>();
        // The initializer sets both fields before Add is called, so Created already finds them.
        made.Add(new Ear { Heard = Heard, Drags = !deafTo.Contains("drag") });
        return made;
    }

    /// <summary>Sends all the input within one frame.</summary>
    public void Frame(params InputRecord[] records) => Frame(FrameSeconds, records);

    /// <summary>Sends it while the last frame goes on for so long.</summary>
    public void Frame(float seconds, params InputRecord[] records)
    {
        // All records are posted before the one Advance, so a press and a release from the same
        // call are handled in the same step.
        foreach (InputRecord record in records)
            World.input.Post(record);
        World.input.Advance();
        World.Step(seconds);
    }

    public void Click(Vector2 at) => Click(at, FrameSeconds);

    /// <summary>Clicks while the last frame goes on for so long.</summary>
    public void Click(Vector2 at, float lastFrameSeconds, int pointer = Pointer.Left) =>
        Frame(lastFrameSeconds, InputRecord.Press(at, pointer), InputRecord.Release(at, pointer));

    /// <summary>
    /// Splits the time into frames of ordinary length and gives the rest a frame of its own: .05
    /// becomes .02, .02 and about .01. Even zero seconds make one frame.
    /// </summary>
    public void Wait(float seconds)
    {
        for (; seconds > FrameSeconds; seconds -= FrameSeconds)
            Frame(FrameSeconds);
        Frame(seconds);
    }

    public string[] Take()
    {
        string[] heard = [.. Heard];
        // The ears hold this very list, so it is copied and cleared but never replaced.
        Heard.Clear();
        return heard;
    }

    public void Dispose() => World.Dispose();

    private sealed class Ear
        : Component,
            IPointerEnterHandler,
            IPointerExitHandler,
            IPointerDownHandler,
            IPointerUpHandler,
            IPointerClickHandler
    {
        public required List<string> Heard;
        public bool Drags;

        protected override void Created()
        {
            if (Drags)
                sceneObject.Add(new DragEar { Heard = Heard });
        }

        public void PointerEntered(PointerEventData data) => Hear("enter");

        public void PointerLeft(PointerEventData data) => Hear("exit");

        public void PointerDown(PointerEventData data) => Hear("down");

        public void PointerUp(PointerEventData data) => Hear("up");

        public void PointerClicked(PointerEventData data) => Hear("click");

        private void Hear(string what) => Heard.Add($"{sceneObject.name} {what}");
    }

    /// <summary>
    /// Dragging has a component of its own because a class cannot drop an interface for one object:
    /// a listener that is deaf to drags has no IDragHandler at all.
    /// </summary>
    private sealed class DragEar : Component, IDragHandler
    {
        public required List<string> Heard;

        public void DragBegan(PointerEventData data) => Hear("drag begin");

        /// <summary>
        /// Only the horizontal part is written down.
        /// </summary>
        public void Dragged(PointerEventData data) => Hear($"drag {data.delta.X}");

        public void DragEnded(PointerEventData data) => Hear("drag end");

        private void Hear(string what) => Heard.Add($"{sceneObject.name} {what}");
    }
}
