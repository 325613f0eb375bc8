using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Texts that are too long for their place: a fault of the window or of the translation.</summary>
public static class Overflows
{
    /// <summary>Finds the texts below an object that are too long for their place, and says where in the tree each stands.</summary>
    public static IEnumerable<(string Path, string Text)> In(SceneObject top)
    {
        top.world.canvases.LayOut();
        return Among(top.FindAll<Label>());
    }

    /// <summary>Finds the texts that the player can see now and that are too long for their place.</summary>
    public static IEnumerable<(string Path, string Text)> Seen(World world)
    {
        world.canvases.LayOut();
        return Among(world.scenes.FindAll<Label>().Where(static label => !CanvasGroup.Hides(label.transform)));
    }

    private static IEnumerable<(string Path, string Text)> Among(IEnumerable<Label> labels) =>
        labels.Where(static label => label.text.Length > 0 && !label.fits).Select(static label => (label.sceneObject.path, label.text));
}
