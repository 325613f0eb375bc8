namespace Viruzurive.Engine.Canvas;

/// <summary>What lies over what, whoever asks for the last place among its siblings.</summary>
public enum CanvasLayerKind
{
    Windows,

    /// <summary>Icons that fly from a window to a counter.</summary>
    Icons,

    /// <summary>Keeps every press away while something plays by itself.</summary>
    Blocker,

    /// <summary>Hides a change of scene.</summary>
    Curtain,

    /// <summary>What has to be read while the curtain is shut.</summary>
    Messages,
    Indicators,
}
