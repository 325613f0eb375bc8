/*
 * Builds the still layers of a chapter's map and holds the helpers that the other map templates
 * share. AddSprite makes a child object with a picture, and Lend ties a loaded picture to an
 * object, so that it is unloaded when the object goes. The back template places the ground and
 * keeps the paper that the fog uses; the objects template places the landmarks and picks out the
 * provinces among them. The chapter's number reaches both through small subclasses and chooses the
 * folder.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Life;

namespace Viruzurive.Metagame.Warmode.Map.Templates;

/// <summary>The parts of a map that differ from chapter to chapter.</summary>
internal static class MapParts
{
    /// <summary>Orders of drawing, from the back. Up to the fog all stands still, and is painted once.</summary>
    public const int Ground = 0,
        Things = 10,
        Banners = 11,
        Fog = 20,
        Life = 22,
        Pointed = 25,
        Clouds = 28,
        Badges = 30,
        Army = 36,
        EdgeOverFire = 45;

    /// <summary>The upper left corner of the map's picture.</summary>
    public static readonly Vector3 Corner = new(
        -ChapterLand.Width / 2f / ChapterPictures.PixelsPerUnit,
        ChapterLand.Height / 2f / ChapterPictures.PixelsPerUnit,
        0
    );

    /// <summary>
    /// The picture gets an object of its own under the parent, so it can be moved, scaled or hidden
    /// apart from its neighbours. It does not lend the sprite; the caller sees to that.
    /// </summary>
    public static SpriteRenderer AddSprite(this Transform parent, string name, Sprite? sprite, int order, bool stands = false)
    {
        SceneObject made = new(name, parent);
        return made.Add(
            new SpriteRenderer
            {
                sprite = sprite,
                sortingOrder = order,
                stands = stands,
            }
        );
    }

    /// <summary>
    /// Loads at every call and adds a loan each time, so a sign asked for twice is also given back
    /// twice.
    /// </summary>
    public static Sprite? Sign(this SceneObject top, string name) =>
        top.Lend(top.world.resources.LoadPicture($"Metagame/Warmode/Signs/{name}"));

    /// <summary>Gives a picture back when the object goes: a map takes 16 MB that a battle can use.</summary>
    public static Sprite? Lend(this SceneObject top, Sprite? picture)
    {
        // A missing picture needs no loan and is passed on as null, so the call can wrap a load
        // directly.
        if (picture is not null)
            top.Add(new Loan { picture = picture });
        return picture;
    }

    private sealed class Loan : Component
    {
        public required Sprite picture { get; init; }

        /// <summary>
        /// Gives back one load. Lending the same load twice would unload it twice.
        /// </summary>
        protected override void Destroyed() => world.resources.Unload(picture);
    }
}

internal abstract class MapBackTemplate(int map) : ViewTemplate<MapGridBack>
{
    public override string path => ChapterLand.FolderOf(map) + "/back";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("map_back", parent);
        // The paper is not drawn here; MapBookTemplate finds this component in the scene and takes
        // the paper for the fog, so the back has to be there first.
        top.Add(new MapGridBack { paper = top.Lend(top.world.resources.LoadPicture(ChapterLand.FolderOf(map) + "/paper/paper")) });
        top
            .transform.AddSprite(
                "ground",
                top.Lend(top.world.resources.LoadPicture(ChapterLand.FolderOf(map) + "/ground/ground")),
                MapParts.Ground,
                stands: true
            )
            .transform.localPosition = MapParts.Corner;
        return top;
    }
}

internal abstract class MapObjectsTemplate(int map) : ViewTemplate<MapGridObjects>
{
    public override string path => ChapterLand.FolderOf(map) + "/decors";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("map_objects", parent);
        List<SpriteRenderer> provinces = [];
        // From the north to the south, so that what is high hides what lies behind it.
        foreach (
            Sprite sprite in top
                .world.resources.LoadAll<Sprite>(ChapterLand.FolderOf(map) + "/things")
                .OrderByDescending(sprite => sprite.bounds.Lower.Y)
        )
        {
            // All things share one order of drawing, so the order in which they are added matters.
            // They are placed by the common corner, not by their own bounds.
            SpriteRenderer thing = top.transform.AddSprite(sprite.name, top.Lend(sprite), MapParts.Things, stands: true);
            thing.transform.localPosition = MapParts.Corner;
            // The name alone marks a province's picture, and what follows the prefix must be a
            // whole number, or the parsing below throws.
            if (sprite.name.StartsWith("province ", StringComparison.Ordinal))
                provinces.Add(thing);
        }
        // The provinces were collected from north to south and are now put in order of their
        // numbers. Compared as text, "province 10" would come before "province 2".
        top.Add(
            new MapGridObjects
            {
                provinces = [.. provinces.OrderBy(province => int.Parse(province.sceneObject.name.AsSpan("province ".Length)))],
            }
        );
        // Life is optional: a chapter without this resource gets a map that stands still.
        if (top.world.resources.Load<LandLife>(ChapterLand.FolderOf(map) + "/life") is { } life)
            MapLife.Add(top, life);
        return top;
    }
}

/// <summary>
/// The number given to the base picks the chapter's folder, both for the view's path and for the
/// pictures in it.
/// </summary>
internal sealed class FirstMapBackTemplate() : MapBackTemplate(1);

internal sealed class SecondMapBackTemplate() : MapBackTemplate(2);

internal sealed class ThirdMapBackTemplate() : MapBackTemplate(3);

internal sealed class FourthMapBackTemplate() : MapBackTemplate(4);

internal sealed class FifthMapBackTemplate() : MapBackTemplate(5);

internal sealed class FirstMapObjectsTemplate() : MapObjectsTemplate(1);

internal sealed class SecondMapObjectsTemplate() : MapObjectsTemplate(2);

internal sealed class ThirdMapObjectsTemplate() : MapObjectsTemplate(3);

internal sealed class FourthMapObjectsTemplate() : MapObjectsTemplate(4);

internal sealed class FifthMapObjectsTemplate() : MapObjectsTemplate(5);
