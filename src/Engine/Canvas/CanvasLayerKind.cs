namespace Viruzurive.Engine.Canvas;

/// <summary>The layers of a canvas, from back to front. They count before the order of siblings.</summary>
public enum CanvasLayerKind
{
    Windows,

    /// <summary>Icons that fly from a window to a counter.</summary>
    Icons,

    /// <summary>Keeps every press away while something plays by itself.</summary>
    Blocker,

    /// <summary>The curtain that hides a change of scene.</summary>
    Curtain,

    /// <summary>Messages that must be readable while the curtain is closed.</summary>
    Messages,
    Indicators,
}
