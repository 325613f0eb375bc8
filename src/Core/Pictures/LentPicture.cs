using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

public static class LentPictureExtensions
{
    /// <summary>Shows the picture at this path for as long as the image is seen. Without a path the image is empty.</summary>
    public static void Lend(this Image image, string? path) =>
        (image.Find<LentPicture>() ?? image.sceneObject.Add<LentPicture>()).Show(path);

    /// <summary>Shows the picture at this path, or the given sprite when there is no path.</summary>
    public static void Show(this Image image, Sprite? sprite, string? path)
    {
        if (path is not null || image.Find<LentPicture>() is not null)
            image.Lend(path);
        if (path is null)
            image.sprite = sprite;
    }

    /// <summary>Shows the same picture as another image.</summary>
    public static void LendFrom(this Image image, Image other) => image.Lend(other.Find<LentPicture>()?.path);
}

/// <summary>
/// Holds a picture of a large sheet for the image on its object, and gives it back while the image is hidden. A sheet that no visible image
/// uses is freed.
/// </summary>
public sealed class LentPicture : Component
{
    private Sprite? shown;
    private bool isAlive;

    public string? path { get; private set; }

    private bool isSeen => isAlive && !CanvasGroup.Hides(transform);

    /// <param name="path">None for no picture.</param>
    public void Show(string? path)
    {
        this.path = path;
        Take(isSeen ? path : null);
    }

    // A window that is still being built may be hidden from the start, so the first frame decides.
    protected override void Enabled() => isAlive = true;

    // Closed windows are only hidden, and no event tells the objects on them. So this looks in every frame.
    protected override void LateFrame()
    {
        if (path is not null && shown is null == isSeen)
            Take(shown is null ? path : null);
    }

    protected override void Disabled()
    {
        isAlive = false;
        Take(null);
    }

    private void Take(string? wanted)
    {
        if (wanted is null && shown is null)
            return;
        Sprite? before = shown;
        Get<Image>().sprite = shown = wanted is null ? null : world.resources.LoadPicture(wanted);
        if (before is null)
            return;
        world.resources.Unload(before);
        if (shown is null)
            world.resources.UnloadUnused();
    }
}
