namespace Viruzurive.Engine.Frames;

/// <summary>The places in a frame where the parts of the engine take their turn that are no scene objects.</summary>
public sealed class FrameHooks
{
    /// <summary>What the player did since the last frame reaches those whom it concerns.</summary>
    public event Action? OnInput;

    /// <summary>All changes of the frame are made: what is stored belongs together.</summary>
    public event Action? OnFlush;
    public event Action? OnLayout;
    public event Action? OnDraw;

    internal void RunInput() => OnInput?.Invoke();

    internal void RunFlush() => OnFlush?.Invoke();

    internal void RunLayout() => OnLayout?.Invoke();

    internal void RunDraw() => OnDraw?.Invoke();
}
