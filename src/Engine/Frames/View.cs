namespace Viruzurive.Engine.Frames;

/// <summary>The screen's measures in pixels. Whoever owns the window, or a test, sets them.</summary>
public sealed class View
{
    private const float SettlingSeconds = .25f;

    private float settling;

    public event Action? OnResized;

    /// <summary>Raised when the size has stayed the same for a moment. For work that is too slow to follow every change.</summary>
    public event Action? OnSettled;

    public int width { get; private set; } = 1280;
    public int height { get; private set; } = 720;
    public float dpi { get; set; } = 96;
    public Vector2 size => new(width, height);
    public float aspect => (float)width / height;

    /// <summary>
    /// Whether something that lets nothing through lies over the whole world: nobody needs the world's picture then, which costs most of a
    /// frame.
    /// </summary>
    public bool hidesWorld { get; set; }

    /// <summary>Sets the screen's new size. A minimised window has none: the last one stays.</summary>
    public void Resize(int newWidth, int newHeight)
    {
        if (newWidth <= 0 || newHeight <= 0 || newWidth == width && newHeight == height)
            return;
        (width, height) = (newWidth, newHeight);
        settling = SettlingSeconds;
        OnResized?.Invoke();
    }

    internal void Pass(float seconds)
    {
        if (settling <= 0)
            return;
        settling -= seconds;
        if (settling <= 0)
            OnSettled?.Invoke();
    }
}
