using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Texts that are too long for their place: a fault of the window or of the translation.</summary>
public static class Overflows
{
    /// <summary>Each with its place in the tree.</summary>
    public static IEnumerable<(string Path, string Text)> In(SceneObject top)
    {
        top.world.canvases.LayOut();
        return top.FindAll<Label>().Where(label => label.text.Length > 0 && !label.fits).Select(label => (label.sceneObject.path, label.text));
    }
}
