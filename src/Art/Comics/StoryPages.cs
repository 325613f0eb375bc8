/*
 * Keeps the table of story pages and turns a page into an atlas with one picture. ScaleFor works
 * out the pixels per unit for a screen, and Bake takes such a scale with a page's name. Bake finds
 * the drawing method, reads the fighters and runs the method on a scaled canvas, so pages draw in
 * units of 1400 by 620 whatever the screen.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Comics.Ending;
using Viruzurive.Art.Comics.EverybodyHome;
using Viruzurive.Art.Comics.OldInvoices;
using Viruzurive.Art.Comics.OnePurse;
using Viruzurive.Art.Comics.Present;
using Viruzurive.Art.Comics.RollCall;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Comics;

/// <summary>Draws a page of a story. The pen stands at the upper left corner; y grows downwards.</summary>
internal delegate void DrawPage(Pen pen, FighterBook cast);

/// <summary>The pictures of all stories. They are wide, and all are equally large, since the camera moves over them.</summary>
public static class StoryPages
{
    /// <summary>
    /// These are drawing units, not pixels. Pages also have coordinates written out as numbers, so
    /// a change here would not stretch the drawings to fit.
    /// </summary>
    public const int Width = 1400,
        Height = 620;

    /// <summary>
    /// The name is the key for Bake, which takes the first match, so a second entry with the same
    /// name would not be drawn. The order here is the order of Names.
    /// </summary>
    private static readonly (string Name, DrawPage Draw)[] all =
    [
        ("old_invoices_1", SupperPage.Draw),
        ("old_invoices_2", NinetyLettersPage.Draw),
        ("old_invoices_3", BridgePage.Draw),
        ("old_invoices_4", ShortLegPage.Draw),
        ("old_invoices_5", CouncilPage.Draw),
        ("old_invoices_6", GatePage.Draw),
        ("one_purse_1", BuriedPostPage.Draw),
        ("one_purse_2", WarmCoinPage.Draw),
        ("one_purse_3", StraightBorderPage.Draw),
        ("one_purse_4", PaydayPage.Draw),
        ("one_purse_5", NoonPage.Draw),
        ("everybody_home_1", PacketPage.Draw),
        ("everybody_home_2", SignaturesPage.Draw),
        ("everybody_home_3", TracksPage.Draw),
        ("everybody_home_4", QueuePage.Draw),
        ("everybody_home_5", LadlePage.Draw),
        ("roll_call_1", BrothersPage.Draw),
        ("roll_call_2", LastNestPage.Draw),
        ("roll_call_3", ShortWayPage.Draw),
        ("roll_call_4", BenchPage.Draw),
        ("roll_call_5", LanternPage.Draw),
        ("present_1", FourLandsPage.Draw),
        ("present_2", RehearsalPage.Draw),
        ("present_3", FireCirclePage.Draw),
        ("present_4", LaidTablePage.Draw),
        ("present_5", FortyDoorsPage.Draw),
        ("ending_1", KitchenTablePage.Draw),
        ("ending_2", WarmPlatePage.Draw),
        ("ending_3", StringPage.Draw),
        ("ending_4", ChairsPage.Draw),
        ("ending_generals", GeneralsPage.Draw),
        ("ending_torch", TorchPage.Draw),
        ("ending_apple_tree", AppleTreePage.Draw),
        ("ending_drummers", DrummersPage.Draw),
        ("ending_hedge_post", HedgePostPage.Draw),
        ("ending_stable", StablePage.Draw),
        ("ending_eggwater", EggwaterPage.Draw),
        ("ending_last_rows", LastRowsPage.Draw),
        ("ending_6", LastLinePage.Draw),
        ("ending_7", ShakingLightPage.Draw),
        ("ending_8", LatePage.Draw),
        ("ending_9", MorningPage.Draw),
        ("ending_minutes", MinutesPage.Draw),
    ];

    public static IEnumerable<string> Names => all.Select(page => page.Name);

    /// <summary>How many pixels a unit of a page takes on this screen. The camera comes a little closer than the screen is wide.</summary>
    public static float ScaleFor(int screenWidth, int screenHeight) =>
        1.06f * MathF.Max(screenWidth / (float)Width, screenHeight * .78f / Height);

    /// <returns>An atlas with one picture, "page".</returns>
    public static Atlas Bake(string name, float pixelsPerUnit)
    {
        // An unknown name throws InvalidOperationException here, before content is read or a
        // canvas is made.
        DrawPage draw = all.First(page => page.Name == name).Draw;
        FighterBook cast = new(ContentFolder.Find());
        // The casts drop fractions of a pixel. A 1920 by 1080 screen gives a scale of about 1.454,
        // and so a sheet of 2035 by 901.
        PixelSheet sheet = Baker.Paint((int)(Width * pixelsPerUnit), (int)(Height * pixelsPerUnit), canvas =>
        {
            // Scaling has to come before the page draws, since the page knows nothing of pixels.
            canvas.Scale(pixelsPerUnit);
            using Pen pen = new(canvas);
            draw(pen, cast);
        });
        // The one region covers the whole sheet and takes its size from the sheet, so it fits
        // after the rounding. The scale goes along with it.
        return new(name, sheet, [new("page", new(0, 0, sheet.Width, sheet.Height), new(.5f), pixelsPerUnit)]);
    }
}
