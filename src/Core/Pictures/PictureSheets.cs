/*
 * Lists the sheets of pictures, each as a folder, a rule for the scale and a function that gets
 * the atlas. The list is made once, when the class is first used, but a sheet is drawn only when
 * its function is called and the cache doesn't have it. Sheets for houses, maps and fighters come
 * from iterators, which gather the names for the list and leave the drawing to the functions they
 * return. What a sheet depends on besides the code, such as the scale or a recipe, goes into the
 * text that is given to the cache along with the sheet's name.
 */
using Viruzurive.Art.Arenas;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chests;
using Viruzurive.Art.City;
using Viruzurive.Art.Comics;
using Viruzurive.Art.Duels;
using Viruzurive.Art.Equipment;
using Viruzurive.Art.Events;
using Viruzurive.Art.Fields;
using Viruzurive.Art.Figures;
using Viruzurive.Art.Icons;
using Viruzurive.Art.Pass;
using Viruzurive.Art.Shop;
using Viruzurive.Art.Spells;
using Viruzurive.Art.Titles;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Core.Pictures;

/// <summary>Every sheet of the game that is found by its path.</summary>
internal static class PictureSheets
{
    public const string Common = "Metagame/Sprites/UI/common";

    /// <summary>
    /// Art with a fixed list goes through GetWhole, which gives the cache only the scale; art made
    /// from content files goes through cache.Get, mostly with the text of its source added. A new
    /// entry needs a cache name of its own, since the name tells the stored sheets apart. The
    /// spreads run their iterators to the end while this field is initialised, and an exception
    /// there makes the field unusable for the rest of the run. So slow or fragile work, such as
    /// reading a recipe, belongs in the function of an entry.
    /// </summary>
    public static readonly PictureSheetSource[] All =
    [
        new(Common, WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("windows", () => WindowParts.All, scale)),
        new("Atlas/Spells", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("spells", () => SpellBook.Buttons, scale)),
        new("UI/SpellBig", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("spells-large", () => SpellBook.Pages, scale)),
        new("Metagame/Sprites/UI/banners", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("banners", () => Banners.All, scale)),
        new(
            "Metagame/Sprites/UI/draft_passives",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("rules", () => RuleSigns.All, scale),
            IsSmooth: true
        ),
        new(
            "Metagame/Sprites/Market",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("market", () => MarketPictures.Stalls, scale),
            IsSmooth: true
        ),
        new("Metagame/Sprites/UI/metagame_3", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("coins", () => MarketPictures.Coins, scale)
        ),
        new(
            "Metagame/Sprites/UI/lootboxes",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("chests", () => ChestBook.Whole, scale),
            IsSmooth: true
        ),
        new(
            "Metagame/Sprites/UI/duels",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("duels", () => DuelPictures.All, scale),
            IsSmooth: true
        ),
        new(
            "Metagame/Sprites/UI/pass",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("pass", () => PassPictures.All, scale),
            IsSmooth: true
        ),
        new(
            "Metagame/Sprites/UI/chest_pieces",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("chest-pieces", () => ChestBook.Pieces, scale),
            IsSmooth: true
        ),
        new("Metagame/Sprites/UI/daily_bonus", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("gifts", () => ChestBook.Gifts, scale)
        ),
        new("Metagame/Sprites/UI/game_events_objects", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("event-objects", () => EventPictures.Objects, scale)
        ),
        new(
            "Metagame/Sprites/Events/Backgrounds",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("event-places", () => EventPictures.Places, scale),
            IsSmooth: true
        ),
        new(
            "Metagame/Sprites/Events/Foregrounds",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("event-things", () => EventPictures.Things, scale),
            IsSmooth: true
        ),
        new("Metagame/Sprites/News", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("news", () => NewsPictures.All, scale)),
        new("Metagame/Sprites/UI/offers", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("announcements", () => AnnouncementIcons.All, scale)
        ),
        new(
            "Metagame/Sprites/arenabacks",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("arena", () => [.. new ArenaScenes().All, .. GlassJar.All], scale),
            IsSmooth: true
        ),
        new("UI/HeroStages", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("stages", () => HeroStages.All, scale)),
        new("Metagame/Sprites/Logos", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("logos", () => new Logos(ContentFolder.Find()).All, scale)
        ),
        new("Metagame/Sprites/MainMenu", ScaleOfScenes, (baker, scale) =>
            baker.cache.Get("town", $"{scale}{TownPlan.ReadText(ContentFolder.Find())}", () =>
                TownPictures.BakeStill(
                    TownPlan.Read(ContentFolder.Find()),
                    LevelOfStillTown,
                    new(520, 10, HeroScene.Width, HeroScene.Height),
                    scale
                )
            )
        ),
        .. Town(),
        .. LoadingScenes(),
        .. FieldPictures.Lands.Select(land => new PictureSheetSource($"Metagame/Lands/{land}", ScaleOfScenes, (baker, scale) =>
            baker.cache.Get($"land-{land}", $"{scale}", () => HeroScene.BakeEmpty(land, scale))
        )),
        .. StoryPages.Names.Select(page => new PictureSheetSource(
            $"Metagame/Comics/Sprites/{page}",
            StoryPages.ScaleFor,
            (baker, scale) => baker.cache.Get(page, $"{scale}", () => StoryPages.Bake(page, scale)),
            IsSmooth: true
        )),
        new(
            "Atlas/Inventories",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole("equipment", () => EquipmentBook.All, scale),
            IsSmooth: true
        ),
        new("Atlas/HeroAvatars", WindowParts.ScaleFor, (baker, scale) => BakeAvatars(baker, scale, "avatars", Portraits.LargeOf)),
        new("Atlas/HeroMiniAvatars", WindowParts.ScaleFor, (baker, scale) => BakeAvatars(baker, scale, "mini-avatars", Portraits.SmallOf)),
        .. MovingAvatars(),
        new(
            "Metagame/Warmode/Signs",
            ChapterPictures.ScaleFor,
            (baker, scale) => baker.GetWhole("map-signs", () => ChapterPictures.Signs, scale),
            IsSmooth: true
        ),
        .. MarchingFighters(),
        new("Metagame/Warmode/Edge", ChapterPictures.ScaleFor, (baker, scale) =>
            baker.GetWhole("map-edge", () => ChapterPictures.Edges, scale)
        ),
        new("Metagame/Warmode/World", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("world", () => WorldPictures.All, scale)),
        .. CampaignMaps(),
        // Each parcel has a sheet of its own, since only three parcels are seen at a time.
        .. ParcelPictures.Names.Select(sender => new PictureSheetSource(
            $"Metagame/Sprites/Packs/{sender}",
            WindowParts.ScaleFor,
            (baker, scale) => baker.GetWhole($"parcel-{sender}", () => ParcelPictures.Of(sender), scale)
        )),
        new("Metagame/Sprites/UI/stall", WindowParts.ScaleFor, (baker, scale) => baker.GetWhole("stall", () => StallPictures.All, scale)),
        new("Metagame/Sprites/Packs/Seals", WindowParts.ScaleFor, (baker, scale) =>
            baker.GetWhole("seals", () => ParcelPictures.Seals, scale)
        ),
    ];

    /// <summary>
    /// Passed to TownPictures.BakeStill for the town behind the main menu. As a constant it has its
    /// value from the start, though it stands below the list; a static field in this place would be
    /// initialised after it.
    /// </summary>
    private const int LevelOfStillTown = 120;

    /// <summary>The scale at which a scene covers a screen of any shape; its sides may lie beyond the edges.</summary>
    private static float ScaleOfScenes(int screenWidth, int screenHeight) =>
        MathF.Max(screenWidth / (float)HeroScene.Width, screenHeight / (float)HeroScene.Height);

    // A sheet for each grade of a house: only those that stand are drawn and kept.
    private static IEnumerable<PictureSheetSource> Town()
    {
        // Found once while the list is made, and then kept by the functions below. They read the
        // plan anew whenever the ground is asked for.
        ContentFolder content = ContentFolder.Find();
        // The text of the plan follows the scale in what the cache is given, so an edited plan
        // counts as another sheet. The plan is parsed only when the ground has to be drawn.
        yield return new("Metagame/CityBuilder", TownPictures.ScaleFor, (baker, scale) =>
            baker.cache.Get("town-ground", $"{scale}{TownPlan.ReadText(content)}", () =>
                TownPictures.BakeGround(TownPlan.Read(content), scale)
            )
        );
        // A fixed list, so GetWhole with the scale is enough. Its folder lies below that of the
        // ground, yet it is a separate sheet, because it is smoothed and the ground isn't.
        yield return new(
            "Metagame/CityBuilder/Life",
            TownPictures.ScaleFor,
            (baker, scale) => baker.GetWhole("town-life", () => TownLife.All, scale),
            IsSmooth: true
        );
        // Each name gives two entries: a house "x" is found in "Atlas/Buildings/x" and its card in
        // "Metagame/Sprites/BuildingsAvatars/x".
        foreach (string house in TownPictures.HouseNames)
        {
            yield return new($"Atlas/Buildings/{house}", TownPictures.ScaleFor, (baker, scale) =>
                baker.cache.Get($"house-{house}", $"{scale}", () => TownPictures.BakeHouse(house, scale))
            );
            // The card follows the scale of the windows and the house that of the town. The
            // prefixes "card-" and "house-" keep the two apart in the cache, where both go by the
            // name of the house.
            yield return new($"Metagame/Sprites/BuildingsAvatars/{house}", WindowParts.ScaleFor, (baker, scale) =>
                baker.cache.Get($"card-{house}", $"{scale}", () => TownPictures.BakeCard(house, scale))
            );
        }
    }

    // A sheet for each thing that is drawn as a whole: the ground, what stands on it, and the paper over what is unknown.
    private static IEnumerable<PictureSheetSource> CampaignMaps()
    {
        ContentFolder content = ContentFolder.Find();
        // Maps are counted from 1 up to the first number without a file, so the numbers mustn't
        // have a gap: with files for 1, 2 and 4, only maps 1 and 2 get sheets, six in all.
        for (int map = 1; content.Exists(ChapterLand.PathOf(map)); map++)
        {
            // The functions below run long after the loop, and a for loop has one variable for all
            // its rounds. Without this copy they would all see its last value: with two maps, each
            // would ask for map 3. The variables of the foreach are new in each round and need no
            // copy.
            int chapter = map;
            // The three sheets of a map differ in folder, cache name and drawing function. All of
            // them give the cache the whole text of the map's file, so an edit to it concerns all
            // three. The cast gives the list a type, without which the method names couldn't
            // become delegates.
            foreach (
                (string name, Func<ChapterLand, float, Atlas> bake) in ((string, Func<ChapterLand, float, Atlas>)[])
                    [("ground", ChapterPictures.BakeGround), ("things", ChapterPictures.BakeThings), ("paper", ChapterPictures.BakePaper)]
            )
                yield return new($"{ChapterLand.FolderOf(map)}/{name}", ChapterPictures.ScaleFor, (baker, scale) =>
                    baker.cache.Get(
                        $"map-{chapter}-{name}",
                        $"{scale}{File.ReadAllText(content.PathOf(ChapterLand.PathOf(chapter)))}",
                        () => bake(ChapterLand.Read(content, chapter), scale)
                    )
                );
        }
    }

    /// <summary>
    /// Puts the portraits of all readable fighters on one sheet. The caller's draw decides between
    /// large and small ones, and name keeps these two sheets apart in the cache.
    /// </summary>
    private static Atlas BakeAvatars(PictureBaker baker, float scale, string name, Func<FighterDesign, Artwork> draw)
    {
        FighterBook book = new(ContentFolder.Find());
        // The recipes are read even when the cache has the sheet, since the text for the cache is
        // made from them. OfType drops the nulls that Read returns for broken ones: of three
        // fighters with one broken, two remain. Inside the lambda, name is a fighter's name and
        // hides that of the sheet.
        FighterDesign[] fighters = [.. book.Names.Select(name => Read(book, name)).OfType<FighterDesign>()];
        // The text has the scale on its first line and then a line for each fighter, with his name
        // and his About. So a fighter who is added, changed or left out as broken makes it another
        // sheet, and all the portraits are drawn again.
        return baker.cache.Get(name, $"{scale}\n{string.Join('\n', fighters.Select(fighter => $"{fighter.Name} {fighter.About}"))}", () =>
            Baker.Bake(name, [.. fighters.Select(draw)], scale)
        );
    }

    // A broken recipe is skipped, so that the other fighters still have their faces.
    private static FighterDesign? Read(FighterBook book, string name)
    {
        // Only a ContentException counts as a broken recipe. Any other exception passes through
        // and ends the drawing of the whole sheet.
        try
        {
            return book.Read(name);
        }
        catch (ContentException broken)
        {
            Log.Error("PictureSheets.BakeAvatars ~ a fighter has no portrait", broken);
            return null;
        }
    }

    // A sheet for each fighter: a battle moves only the heads of its player's heroes.
    private static IEnumerable<PictureSheetSource> MovingAvatars()
    {
        // Only the names are needed for the list. The functions share this book and read their
        // fighter's recipe from it when they are called.
        FighterBook book = new(ContentFolder.Find());
        return from hero in book.Names
            select new PictureSheetSource(
                $"VideoAvatars/{hero}",
                WindowParts.ScaleFor,
                (baker, scale) =>
                {
                    // Read before the cache is asked, because About is part of the text for it. A
                    // broken recipe throws here instead of being skipped as in BakeAvatars, but it
                    // costs only this fighter's sheet.
                    FighterDesign fighter = book.Read(hero);
                    // The ending "-portrait" keeps this sheet apart from the "-marching" one of
                    // the same fighter. His portrait is cut into its pieces only when the cache
                    // doesn't have the sheet.
                    return baker.cache.Get($"{hero}-portrait", $"{scale} {fighter.About}", () =>
                        Baker.Bake($"{hero} portrait", Portraits.PiecesOf(fighter), scale)
                    );
                },
                IsSmooth: true
            );
    }

    // A sheet for each fighter: three of them stand on the map.
    private static IEnumerable<PictureSheetSource> MarchingFighters()
    {
        // Like MovingAvatars, but for figures on the campaign map, so the scale is that of the map
        // and not that of the windows.
        FighterBook book = new(ContentFolder.Find());
        return from fighter in book.Names
            select new PictureSheetSource(
                $"Metagame/Warmode/Fighters/{fighter}",
                ChapterPictures.ScaleFor,
                (baker, scale) =>
                {
                    FighterDesign design = book.Read(fighter);
                    // The text joins the scale and About, so a new size of the screen or a changed
                    // recipe gives another sheet for this fighter and leaves the others as they
                    // are.
                    return baker.cache.Get($"{fighter}-marching", $"{scale} {design.About}", () =>
                        ChapterPictures.BakeFighter(design, scale)
                    );
                },
                IsSmooth: true
            );
    }

    // Each loading picture has a sheet of its own. It fills the screen, so it is only drawn when it is about to be shown.
    private static IEnumerable<PictureSheetSource> LoadingScenes()
    {
        // ProgressModel cuts the path of a hero's picture at its last "/" and prepares what stands
        // before it. For pictures from here, that part has to be the folder built below, with the
        // hero first and then the land.
        ContentFolder content = ContentFolder.Find();
        FighterBook book = new(content);
        // Pairs each fighter with each land: 10 fighters and 4 lands make 40 entries, which cost
        // little until one is drawn. The cache gets the raw text of the recipe instead of About,
        // so a sheet that it already has is found without parsing the recipe.
        return from hero in book.Names
            from land in FieldPictures.Lands
            select new PictureSheetSource($"Metagame/Loading/{hero}/{land}", ScaleOfScenes, (baker, scale) =>
                baker.cache.Get($"{hero}-{land}", $"{scale}{File.ReadAllText(content.PathOf($"figures/{hero}.json"))}", () =>
                    HeroScene.Bake(book.Read(hero), land, scale)
                )
            );
    }
}
