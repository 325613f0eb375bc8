using Viruzurive.Art.Chapters;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Templates;

namespace Viruzurive.Metagame.Warmode.Map;

public enum BookElementAlignment
{
    LeftTop = 0,
    LeftMiddle = 1,
    LeftBottom = 2,
    CenterTop = 3,
    CenterMiddle = 4,
    CenterBottom = 5,
    RightTop = 6,
    RightMiddle = 7,
    RightBottom = 8,
}

public sealed record BookElement(SceneObject? bookElement, BookElementAlignment alignment);

/// <summary>The frame of the map: its ornaments keep to the edges of every screen. The fog is one of its sheets.</summary>
public sealed class ConquestMapBook : ReleasableComponent
{
    private Camera? camera;
    private bool isLifted;
    private Vector2 aligned;

    public BookElement[] elements { get; init; } = [];
    public SceneObject[] fogOfWarElements { get; init; } = [];

    /// <summary>The pictures of the frame. They stand still and needn't be repainted, except while the fog burns.</summary>
    public SpriteRenderer[] pieces { get; init; } = [];
    public FogRenderer? fog { get; init; }

    public void ShowForOfWarElements(bool show)
    {
        foreach (SceneObject element in fogOfWarElements)
            element.active = show;
    }

    protected override void Created() => Align();

    // A player may change the shape of his window.
    protected override void Frame()
    {
        if (fog is not null && fog.isBurning != isLifted)
            Lift(fog.isBurning);
        if (elements.Length == 0 || !camera.Exists() || camera.pixelSize == aligned)
            return;
        camera.orthographicSize = ChapterPictures.ScreenHeight(camera.pixelSize.X / camera.pixelSize.Y) / 2;
        Align();
    }

    private void Lift(bool lifts)
    {
        isLifted = lifts;
        foreach (SpriteRenderer piece in pieces)
            (piece.stands, piece.sortingOrder) = (!lifts, lifts ? MapParts.EdgeOverFire : MapParts.Fog);
    }

    private void Align()
    {
        if (elements.Length == 0 || (camera = Camera.Main(world)) is null)
            return;
        aligned = camera.pixelSize;
        (Vector2 lower, Vector2 upper, Vector3 middle) = (
            camera.ScreenToWorld(Vector2.Zero),
            camera.ScreenToWorld(aligned),
            camera.transform.position
        );
        lower.Y = MathF.Max(lower.Y, middle.Y - ChapterPictures.SeenHeight / 2);
        upper.Y = MathF.Min(upper.Y, middle.Y + ChapterPictures.SeenHeight / 2);
        foreach ((SceneObject? element, BookElementAlignment alignment) in elements)
        {
            if (element is null || !Enum.IsDefined(alignment))
                continue;
            (int column, int row) = ((int)alignment / 3, (int)alignment % 3);
            element.transform.position = new(
                column switch
                {
                    0 => lower.X,
                    1 => middle.X,
                    _ => upper.X,
                },
                row switch
                {
                    0 => upper.Y,
                    1 => middle.Y,
                    _ => lower.Y,
                },
                0
            );
        }
    }
}

/// <summary>The map's picture.</summary>
public sealed class MapGridBack : ReleasableComponent
{
    /// <summary>The sheet that covers the unknown part of the map.</summary>
    public Sprite? paper { get; init; }

    protected override void Destroyed()
    {
        base.Destroyed();
        world.resources.UnloadUnused();
    }
}

/// <summary>The objects that stand or move on the map.</summary>
public sealed class MapGridObjects : ReleasableComponent
{
    /// <summary>What stands in each province, by its id.</summary>
    public Renderer[] provinces { get; init; } = [];
}
