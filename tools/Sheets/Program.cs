/*
 * Runs one drawing command per call: the first argument picks the case, the second is the file to
 * write, and what follows refines the drawing. Some cases get a bitmap back and hand it to the
 * local Save, some bake an atlas and write its sheet, and the others leave the writing to a sheet
 * class such as PictureList. The exit code is 0 after a drawing and 1 after the help text.
 */
using SkiaSharp;
using Viruzurive.Art.Arenas;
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
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;
using Viruzurive.Tools.Sheets;

// This comes before the arguments are looked at, so the content folder is sought even when only
// the help gets printed.
FighterBook book = new(ContentFolder.Find());
// A pattern without a slice matches only the exact number of words, so "effects" with a third word
// falls through to the help. A slice takes any number, none included. The tests inside the cases
// are exact again: "parts a.png 2" draws at 2, while "parts a.png 2 3" fails to match [var kit]
// and draws at 1. Words that int.Parse or float.Parse gets have to be numbers, or the program ends
// with an exception.
switch (args)
{
    case ["lineup", var file, .. var rest]:
        // The height counts only as the first word after the file; otherwise it is 220. Numbers
        // are then kept out of the names, so "lineup a.png 300 x y" gives height 300 and the names
        // x and y. With no names left, the whole book is drawn.
        int height = rest.Length > 0 && int.TryParse(rest[0], out int given) ? given : 220;
        string[] names = [.. rest.Where(word => !int.TryParse(word, out _))];
        Save(Lineup.Draw([.. (names.Length > 0 ? names : book.Names).Select(book.Read)], height), file);
        return 0;
    case ["outlines", var file, .. var mix]:
        // The seed is 1 unless exactly one more word is given. The text file lands beside the
        // picture: a.png goes with a.txt.
        Save(Outlines.Draw(book, 200, mix is [var seed] ? int.Parse(seed) : 1, Path.ChangeExtension(file, ".txt")), file);
        return 0;
    case ["clips", var file, var name, .. var size]:
        // The movement is read by its position after the height, so picking one movement means
        // giving a height too: "clips a.png x 200 y" passes 200 and y. With the height alone, null
        // is passed for the movement.
        Save(
            ClipSheet.Draw(book.Read(name), size is [var pixels, ..] ? int.Parse(pixels) : 123, size is [_, var only] ? only : null),
            file
        );
        return 0;
    case ["stage", var file, .. var moment]:
        StageShow.Save([.. book.Names.Select(book.Read)], moment is [var seconds] ? float.Parse(seconds) : .3f, file);
        return 0;
    case ["parts", var file, .. var scale]:
        // Variables declared within the statements share the scope of the whole switch, which is
        // why this one can't have the same name as its likes in other cases. Those in the case
        // patterns, such as file and scale, belong to their own section and may repeat.
        PartsSheet.Save(file, scale is [var kit] ? float.Parse(kit) : 1);
        return 0;
    case ["icons", var file, .. var scale]:
        IconSheet.Save(file, scale is [var icons] ? float.Parse(icons) : 1, "icon/");
        return 0;
    case ["field", var file, var land, .. var size]:
        FieldSheet.Save(file, land, size is [var lines] ? int.Parse(lines) : 720);
        return 0;
    case ["map", var file, var map, .. var size]:
        MapSheet.Save(file, ContentFolder.Find(), map, size is [var rows] ? int.Parse(rows) : 900);
        return 0;
    case ["things", var file, var land]:
        // After the ground colour come the width and height of a place and the share of it above
        // the pivot. Here the pivot lies 170 * .76 = 129.2 pixels below the top of the place, and
        // the caption starts at 170 - 15 = 155. Change the picture scale and these numbers
        // together, since PictureList doesn't derive one from the other.
        PictureList.Save(file, [.. FieldPictures.Standing(land), .. FieldPictures.Graves(land)], .5f, "#9DB08A", 190, 170, .76f);
        return 0;
    case ["portraits", var file, .. var who]:
        // Names given are drawn in the order given; without any, all names of the book are.
        PortraitSheet.Save(file, [.. (who.Length > 0 ? who : book.Names).Select(book.Read)]);
        return 0;
    case ["effects", var file]:
        PictureList.Save(file, FieldPictures.Effects, .5f, "#7EA866", 150, 150, .72f);
        return 0;
    case ["spells", var file]:
        PictureList.Save(file, SpellBook.Buttons, 1.5f, "#F3E3C3", 120, 110, .58f);
        return 0;
    case ["landmarks", var file]:
        PictureList.Save(file, ChapterPictures.Landmarks, .72f, "#9CB26A", 236, 210, .8f);
        return 0;
    case ["horizons", var file, var land]:
        PictureList.Save(file, FieldPictures.Horizons(land), .6f, "#6F9488", 196, 130, .5f);
        return 0;
    case ["land", var file, var chapter, .. var tall]:
        LandSheet.Save(file, ContentFolder.Find(), int.Parse(chapter), tall is [var landHeight] ? int.Parse(landHeight) : 720);
        return 0;
    case ["chests", var file]:
        PictureList.Save(file, [.. ChestBook.Whole, .. ChestBook.Pieces, .. ChestBook.Gifts], .72f, "#5E7F70", 206, 200, .48f);
        return 0;
    case ["arena", var file]:
        PictureList.Save(file, [.. new ArenaScenes().All, .. GlassJar.All], 1, "#F3E3C3", 290, 240, .46f);
        return 0;
    case ["market", var file, .. var scale]:
        // The place grows with the pictures: at scale 2 it is 440 by 400 instead of 220 by 200, so
        // the spacing keeps its proportions.
        float stalls = scale is [var market] ? float.Parse(market) : 1;
        PictureList.Save(file, MarketPictures.Coins, stalls, "#F3E3C3", 220 * stalls, 200 * stalls, .5f);
        return 0;
    case ["stalls", var file]:
        PictureList.Save(file, MarketPictures.Stalls, 1, "#9DB08A", 270, 480, .5f);
        return 0;
    case ["parcels", var file]:
        PictureList.Save(file, [.. ParcelPictures.Whole, .. StallPictures.All], .66f, "#F3E3C3", 212, 226, .46f);
        return 0;
    case ["announcements", var file]:
        PictureList.Save(file, AnnouncementIcons.All, 2, "#4A3040", 120, 116, .42f);
        return 0;
    case ["events", var file]:
        PictureList.Save(file, [.. EventPictures.Things, .. EventPictures.Objects], 1.1f, "#C9D6B8", 156, 176, .46f);
        return 0;
    case ["rules", var file]:
        PictureList.Save(file, RuleSigns.All, 1.2f, "#F3E3C3", 130, 120, .42f);
        return 0;
    case ["pass", var file]:
        PictureList.Save(file, PassPictures.All, 2, "#E4CEA3", 160, 120, .5f);
        return 0;
    case ["duels", var file]:
        PictureList.Save(file, DuelPictures.All, 1.2f, "#E4CEA3", 420, 240, .48f);
        return 0;
    case ["equipment", var file, .. var scale]:
        // Only the pictures follow the scale here; the place stays 150 by 150, unlike in the
        // market case.
        PictureList.Save(file, EquipmentBook.All, scale is [var worn] ? float.Parse(worn) : 1.3f, "#8A7F86", 150, 150, .52f);
        return 0;
    case ["town", var file, var level]:
        // The sheet is reached through the atlas, so it has to be written inside the using, before
        // the atlas is disposed. The rectangle spans the whole width and height of the town plan.
        using (
            Atlas town = TownPictures.BakeStill(
                TownPlan.Read(ContentFolder.Find()),
                int.Parse(level),
                new(0, 0, TownPlan.Width, TownPlan.Height),
                .8f
            )
        )
            PngFile.Save(town.Sheet, file);
        return 0;
    case ["houses", var file, .. var scale]:
        PictureList.Save(file, TownPictures.Houses, scale is [var houses] ? float.Parse(houses) : .62f, "#A8A95C", 196, 176, .74f);
        return 0;
    case ["hero", var file, var hero, var home]:
        using (Atlas scene = HeroScene.Bake(book.Read(hero), home, .8f))
            PngFile.Save(scene.Sheet, file);
        return 0;
    case ["story", var file, var page]:
        using (Atlas told = StoryPages.Bake(page, 1))
            PngFile.Save(told.Sheet, file);
        return 0;
    case ["large", var file]:
        LargeSheet.Save(file);
        return 0;
    case ["program", var file]:
        ProgramIcon.Save(file);
        return 0;
    default:
        // No arguments, an unknown first word and a wrong number of words all end here. The text
        // goes to the error stream, and the exit code 1 lets a calling script notice that nothing
        // was drawn.
        Console.Error.WriteLine(
            """
            tools/pictures parts|icons FILE.png [SCALE]                 the window kit, by the names that code uses
            tools/pictures things FILE.png LAND                         what can stand on a field, with marks, tokens and numbers
            tools/pictures effects|spells FILE.png                      the pieces of all effects; spells on their buttons
            tools/pictures chests FILE.png                              chests, whole and in the pieces in which they open
            tools/pictures market FILE.png [SCALE]                      gold and silver by the heap
            tools/pictures stalls FILE.png                              the market's eight stalls
            tools/pictures announcements FILE.png                       what stands on the buttons below the town's name
            tools/pictures rules FILE.png                               signs of rules and bonuses
            tools/pictures duels FILE.png                               places at the tavern, and what stands about the teams
            tools/pictures pass FILE.png                                the rail of the season's pass, with tags and hooks
            tools/pictures equipment FILE.png [SCALE]                   all that heroes wear
            tools/pictures events FILE.png                              what game events are about, and what is gathered for them
            tools/pictures lineup FILE.png [HEIGHT] [NAME...]           fighters from both sides
            tools/pictures outlines FILE.png [SEED]                     twenty bodies to sort by how they stand; answers beside it
            tools/pictures clips FILE.png NAME [HEIGHT [MOVEMENT]]      all movements of a fighter, or one, in phases
            tools/pictures portraits FILE.png [NAME...]                 heads in the frames of both sides
            tools/pictures stage FILE.png [SECONDS]                     fighters as the engine draws them
            tools/pictures field FILE.png LAND [HEIGHT]                 a battlefield without fighters
            tools/pictures map FILE.png NAME [HEIGHT]                   one of the game's maps as a whole
            tools/pictures land FILE.png CHAPTER [HEIGHT]               a chapter's map without its owners
            tools/pictures landmarks FILE.png                           all large things that stand on the maps
            tools/pictures horizons FILE.png LAND                       the same, as pale as they stand behind a land's fields
            tools/pictures hero FILE.png NAME LAND                      a fighter in a land, as it is shown while something loads
            tools/pictures story FILE.png PAGE                          a page of a story, such as old_invoices_1
            tools/pictures houses FILE.png [SCALE]                      all houses of the town at all grades
            tools/pictures large FILE.png                               banners and logos
            tools/pictures program FILE.ico                             the icon of the game's program on Windows
            """
        );
        return 1;
}

// Takes the bitmap over and disposes it, so callers pass one that they don't use again. A file
// that already exists is overwritten.
static void Save(SKBitmap picture, string file)
{
    // The stream is closed first and the bitmap after it. PNG is lossless, so the quality of 100
    // costs no detail.
    using (picture)
    using (FileStream stream = File.Create(file))
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
}
