/*
 * Shows the hero, the texts and the bar of the loading screen. FillWith sets the text keys and
 * then passes the view itself to the picture's resource, which asks back for the Image through
 * GetHeroRenderingComponent and puts the sprite on it. The world behind is hidden for as long as
 * the view is active.
 */
namespace Viruzurive.Core.LoadingScreen;

public sealed class ProgressView : Widget, IProgressView, ILoadingHeroPortrait
{
    public required Bar progressBar { get; init; }
    public required Image heroImage { get; init; }
    public required LocalizedText heroName { get; init; }

    /// <summary>The heading above a hint. Without it the hint would read as the story of the hero whose name stands above.</summary>
    public required SceneObject hintTitle { get; init; }
    public required LocalizedText heroDescription { get; init; }

    public bool isShown => state == State.Opened;
    public float progress
    {
        get => progressBar.share;
        set => progressBar.share = value;
    }

    public void FillWith(ILoadingHeroInfo info)
    {
        heroName.key = info.nameId;
        heroDescription.key = info.descriptionId;
        // A key such as "hints/x" shows the heading, and one such as "heroes/x" hides it. The
        // comparison is ordinal, so "Hints/x" hides it too.
        hintTitle.active = info.descriptionId.StartsWith("hints/", StringComparison.Ordinal);
        info.renderResource.ConnectToPortrait(this);
    }

    /// <summary>
    /// Null for a type that the Image isn't; SpriteLoadingHeroResource then leaves the view as it
    /// is.
    /// </summary>
    public T? GetHeroRenderingComponent<T>()
        where T : class => heroImage as T;

    protected override void OnBecameActive() => world.view.hidesWorld = true;

    protected override void OnBecameInactive()
    {
        world.view.hidesWorld = false;
        // ProgressModel releases the picture after it has announced the hiding, so the image
        // mustn't hold on to it.
        heroImage.sprite = null;
    }

    protected override void Destroyed()
    {
        // Brings the world back even when the view is destroyed without having been closed first.
        world.view.hidesWorld = false;
        base.Destroyed();
    }
}
