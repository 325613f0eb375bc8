/*
 * Draws one page of the gallery into a PNG file or plays it in a window, as the command line asks.
 * Main loads the texts, reads the request and hands it to Take, which opens the screen, builds the
 * page and then either starts Play or saves what Film has drawn. Without arguments it prints the
 * page names.
 */
using System.Runtime.InteropServices;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery;

internal static class Program
{
    /// <summary>
    /// Returns 0 only if no error was logged and no expected exception came, so a picture can be
    /// saved and the result still be 1.
    /// </summary>
    private static int Main(string[] words)
    {
        if (words.Length == 0)
        {
            foreach (GalleryPage page in GalleryPages.All)
                Console.WriteLine(page.name);
            return 0;
        }
        int errors = 0;
        // Attached before the texts are loaded, so that errors from loading count too.
        Log.OnWritten += line =>
        {
            if (line.Level == LogLevel.Error)
                errors++;
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
        };
        try
        {
            TextSheets texts = new(ContentFolder.Find());
            Localization.table = texts;
            // Reading the request needs the list of languages, and only the request tells which
            // one to set, hence this order.
            GalleryRequest request = GalleryRequest.Read(words, texts.languages);
            texts.language = request.Language;
            Take(request);
        }
        catch (Exception fault)
            when (fault is ArgumentException or ContentException or IOException or ScreenException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        return errors == 0 ? 0 : 1;
    }

    private static void Take(GalleryRequest request)
    {
        using Stage stage = new(
            request.InWindow
                ? Screen.OpenWindow(new(request.Page.name, request.Width, request.Height))
                : Screen.OpenOffscreen(request.Width, request.Height)
        );
        stage.draws = request.Page.isHeard = request.InWindow; // for a picture only its own moment counts
        // Must be set before Build, so that the page can use it while building.
        request.Page.id = request.Id;
        request.Page.Build(stage);
        if (request.File is null)
        {
            Play(stage, request.Seconds);
            return;
        }
        stage.Run(request.Seconds ?? request.Page.seconds); // the same on a slow machine
        // A text that is too long does not stop the picture, but as a logged error it makes the
        // program return 1.
        foreach ((string place, string text) in Overflows.Seen(stage.world))
            Log.Error($"Gallery ~ too long for {place}: {text}");
        using PixelSheet film = Film(stage, request);
        // Checked before saving, so an empty picture never replaces a file.
        if (IsEmpty(film))
            throw new IOException($"The picture of \"{request.Page.name}\" is empty.");
        PngFile.Save(film, request.File);
    }

    /// <summary>Takes a picture of one moment, or of several moments in rows.</summary>
    private static PixelSheet Film(Stage stage, GalleryRequest request)
    {
        // The grid is as near to a square as it can be: 5 moments give 3 columns and (5 + 2) / 3 =
        // 2 rows, with the last cell left over. It needs at least one moment.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(request.Moments)),
            rows = (request.Moments + columns - 1) / columns;
        (int width, int height) = (stage.machine.screen.width, stage.machine.screen.height); // a window may be smaller than asked
        PixelSheet film = new(width * columns, height * rows);
        for (int i = 0; i < request.Moments; i++)
        {
            // The first picture shows the moment that Take has already reached.
            if (i > 0)
                stage.Run(request.SecondsBetween);
            stage.DrawOnly();
            using PixelSheet seen = stage.Read();
            // Fills row by row: with 3 columns, i = 4 lands in column 1 of row 1.
            film.Insert(seen, new(0, 0, width, height), i % columns * width, i / columns * height);
        }
        return film;
    }

    /// <summary>
    /// Without a time limit the loop runs until something else ends it; the page's own seconds are
    /// not used here.
    /// </summary>
    private static void Play(Stage stage, float? seconds)
    {
        GameLoop loop = new(stage.machine);
        if (seconds is { } most)
            stage.world.hooks.OnInput += () =>
            {
                if (stage.world.time.realNow >= most)
                    loop.End();
            };
        loop.Run();
    }

    /// <summary>
    /// A picture counts as empty if all its pixels equal the first, whatever the colour.
    /// </summary>
    private static bool IsEmpty(PixelSheet seen)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(seen.Bytes);
        return !pixels.ContainsAnyExcept(pixels[0]);
    }
}
