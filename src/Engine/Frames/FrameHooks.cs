namespace Viruzurive.Engine.Frames;

/// <summary>The places in a frame where the parts of the engine take their turn that are no scene objects.</summary>
public sealed class FrameHooks
{
    /// <summary>Passes the player's input since the last frame on to the objects that it concerns.</summary>
    public event Action? OnInput;

    /// <summary>Raised when all changes of the frame are made, so that what is saved now is consistent.</summary>
    public event Action? OnFlush;

    /// <summary>Raised after <see cref="OnFlush"/>, when everybody has handed over what has to be saved.</summary>
    public event Action? OnSave;
    public event Action? OnLayout;
    public event Action? OnDraw;

    internal void RunInput() => OnInput?.Invoke();

    internal void RunFlush()
    {
        OnFlush?.Invoke();
        OnSave?.Invoke();
    }

    internal void RunLayout() => OnLayout?.Invoke();

    internal void RunDraw() => OnDraw?.Invoke();
}
