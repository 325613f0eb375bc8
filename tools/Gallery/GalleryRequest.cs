/*
 * Turns the words of the command line into a record. Read takes the page, then perhaps a file,
 * then options in any order, and each option yields a copy of the record with its value, so a
 * repeated one overrides the earlier. Sized and Filmed take apart values of two numbers with an x
 * between them. The first wrong word ends the reading with an ArgumentException.
 */
using System.Globalization;

namespace Viruzurive.Gallery;

/// <summary>The page that the command line asks for, and how to show it.</summary>
/// <param name="File">The file for the picture. Without one, the page is played in a window until it is closed.</param>
internal sealed record GalleryRequest(GalleryPage Page, string? File)
{
    private const int SmallestSide = 64;
    private const int LargestSide = 8192;
    private const int MostMoments = 64;

    /// <summary>
    /// The options that take a value; --window has none and is read apart. Each needs its own case
    /// in Read except --film, which is what the last case stands for.
    /// </summary>
    private static readonly string[] Options = ["--size", "--language", "--seconds", "--film", "--id"];

    public int Width { get; private init; } = 1280;
    public int Height { get; private init; } = 720;
    public string Language { get; private init; } = "en";
    public float? Seconds { get; private init; }
    public string? Id { get; private init; }

    /// <summary>How many moments are taken side by side, to see how something moves.</summary>
    public int Moments { get; private init; } = 1;
    public float SecondsBetween { get; private init; }

    /// <summary>Whether the page runs in a real window, even when only its picture is wanted.</summary>
    public bool InWindow { get; private init; }

    /// <exception cref="ArgumentException">The message is one sentence that says what is wrong.</exception>
    public static GalleryRequest Read(string[] words, IReadOnlyList<string> languages)
    {
        // Expects at least one word; an empty array fails here with another exception.
        GalleryPage page = GalleryPages.Find(words[0])
            ?? throw new ArgumentException($"There is no page \"{words[0]}\"; ./gallery lists them.");
        string? file = words.Length > 1 && !words[1].StartsWith('-') ? words[1] : null;
        // Without a file the window is a must, so --window only matters beside one.
        GalleryRequest request = new(page, file) { InWindow = file is null };
        for (int i = file is null ? 1 : 2; i < words.Length; i += 2)
        {
            if (words[i] == "--window")
            {
                request = request with { InWindow = true };
                // Takes back half of the step of two, since --window has no value: found at 2, it
                // sets i to 1, and the loop goes on at 3.
                i--;
                continue;
            }
            if (!Options.Contains(words[i]))
                throw new ArgumentException($"There is no option {words[i]}, only {string.Join(", ", Options)} and --window.");
            string value = i + 1 < words.Length ? words[i + 1] : throw new ArgumentException($"{words[i]} lacks its value.");
            request = words[i] switch
            {
                "--size" => request.Sized(value),
                "--language" => languages.Contains(value)
                    ? request with
                    {
                        Language = value,
                    }
                    : throw new ArgumentException($"There is no language \"{value}\", only {string.Join(", ", languages)}."),
                "--seconds" => float.TryParse(value, CultureInfo.InvariantCulture, out float seconds) && seconds is >= 0 and <= 600
                    ? request with
                    {
                        Seconds = seconds,
                    }
                    : throw new ArgumentException($"\"{value}\" are no seconds from 0 to 600."),
                "--id" => page.takesId
                    ? request with
                    {
                        Id = value,
                    }
                    : throw new ArgumentException($"The page \"{page.name}\" takes no id."),
                _ => request.Filmed(value),
            };
        }
        return request;
    }

    private GalleryRequest Filmed(string text)
    {
        // The invariant culture reads the point as the decimal sign in every country: 9x.1 gives 9
        // moments .1 seconds apart, so the last comes .8 seconds after the first.
        string[] parts = text.Split('x');
        if (
            parts.Length != 2
            || !int.TryParse(parts[0], out int moments)
            || moments is < 1 or > MostMoments
            || !float.TryParse(parts[1], CultureInfo.InvariantCulture, out float between)
            || between <= 0
        )
            throw new ArgumentException($"\"{text}\" is no film; 9x.1 is one of nine moments, each a tenth of a second after the last.");
        return this with { Moments = moments, SecondsBetween = between };
    }

    private GalleryRequest Sized(string text)
    {
        // Testing the shorter side for the least and the longer for the most covers both: 64x8192
        // passes, 63x720 and 8193x720 don't.
        string[] sides = text.Split('x');
        if (
            sides.Length != 2
            || !int.TryParse(sides[0], out int width)
            || !int.TryParse(sides[1], out int height)
            || Math.Min(width, height) < SmallestSide
            || Math.Max(width, height) > LargestSide
        )
            throw new ArgumentException($"\"{text}\" is no size; 1920x1080 is one.");
        return this with { Width = width, Height = height };
    }
}
