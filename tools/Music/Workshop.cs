/*
 * Turns scores and recipes into Ogg files, and reads these files back to check and draw them. The
 * Make methods write into the music, effect and place folders, from which Check and DrawPictures
 * later load, so a changed score is only heard in a check after it has been made again. Music and
 * melodic moments go from a score through a Studio in Record, while other effects and places come
 * from their own makers. A sound and its score are matched by file name alone.
 */
using Viruzurive.Common.Content;
using Viruzurive.Music.Checking;
using Viruzurive.Music.Effects;
using Viruzurive.Music.Mixing;
using Viruzurive.Music.Notation;

namespace Viruzurive.Music;

/// <summary>Makes, checks and draws every sound of the game's content.</summary>
public sealed class Workshop(ContentFolder content)
{
    private const double MusicQuality = 3;
    private const double EffectQuality = 2;
    private const double PlaceQuality = 1; // mostly wind
    /// <summary>
    /// Limits the threads both when effects are made and when they are checked.
    /// </summary>
    private const int Hands = 6; // others work on this machine too

    private readonly string scoreFolder = content.PathOf("audio/scores");
    private readonly string momentFolder = content.PathOf("audio/scores/moments");
    private readonly string musicFolder = content.PathOf("audio/music");
    private readonly string effectFolder = content.PathOf("audio/effects");
    private readonly string placeFolder = content.PathOf("audio/surroundings");
    private readonly Hall hall = new(seconds: 2.2, brightness: 0.55);
    private readonly Hall room = new(seconds: 0.9, brightness: 0.45);

    public void MakeMusic(string? name) => Record(scoreFolder, musicFolder, MusicQuality, name);

    /// <summary>Creates the sound effects. Some are short scores, and all others are drawn by a recipe.</summary>
    /// <param name="name">The beginning of the effects' names; null creates all.</param>
    public void MakeEffects(string? name)
    {
        // Record also creates the effect folder, so it has to run before the loop below saves into
        // it.
        Record(momentFolder, effectFolder, EffectQuality, name);
        // Flattens effects into single takes, so that the variations of one effect can be made at
        // the same time. An effect with 3 variations gives the takes 0, 1 and 2.
        var takes = EffectMaker
            .All.Where(effect => name is null || effect.Name.StartsWith(name, StringComparison.Ordinal))
            .SelectMany(effect => Enumerable.Range(0, effect.Variations).Select(variation => (effect, variation)));
        // The takes share the room and run in no fixed order, so making one must not depend on
        // another. Each writes to a file of its own.
        Parallel.ForEach(takes, new ParallelOptions { MaxDegreeOfParallelism = Hands }, take =>
        {
            // Take 2 of an effect with several variations ends in "-c", since 'a' + 2 is 'c'. A
            // single take keeps the plain name. The letters only last for 26 variations.
            string suffix = take.effect.Variations > 1 ? $"-{(char)('a' + take.variation)}" : "";
            Clip clip = EffectMaker.Make(take.effect, take.variation, room);
            OggFile.Save(clip, Path.Combine(effectFolder, take.effect.Name + suffix + ".ogg"), EffectQuality);
        });
    }

    public void MakePlaces(string? name)
    {
        Directory.CreateDirectory(placeFolder);
        foreach (
            (string place, Action<Sketch> draw) in Places.All.Where(place =>
                name is null || place.Name.StartsWith(name, StringComparison.Ordinal)
            )
        )
            OggFile.Save(Places.Make(place, draw, hall), Path.Combine(placeFolder, place + ".ogg"), PlaceQuality);
    }

    /// <param name="name">The beginning of the sounds' names; null checks all.</param>
    /// <returns>Whether all sounds are free of faults that a listener would notice.</returns>
    public bool Check(string? name)
    {
        // Compares with the file name including its extension, and case matters: "wind" fits
        // "wind-a.ogg" but not "Wind.ogg".
        bool IsMeant(string path) => name is null || Path.GetFileName(path).StartsWith(name, StringComparison.Ordinal);
        foreach (string path in Scores(scoreFolder).Concat(Scores(momentFolder)).Where(IsMeant))
        {
            // Remarks on harmony are only printed. They don't change the result, which rests on
            // the lines gathered from the sound files.
            IReadOnlyList<string> remarks = new HarmonyChecker(ScoreReader.Read(path)).Check();
            if (remarks.Count > 0)
                Console.WriteLine($"{Path.GetFileName(path)}\n  {string.Join("\n  ", remarks)}");
        }
        List<string> lines = [];
        foreach (string path in Oggs(musicFolder).Where(IsMeant))
        {
            // A recording needs a score of the same name in the score folder: "dawn.ogg" is
            // compared with "dawn.score".
            Score score = ScoreReader.Read(Path.Combine(scoreFolder, Path.GetFileNameWithoutExtension(path) + ".score"));
            Console.WriteLine($"{score.Title} is led by: {string.Join(", ", new LeadFinder(score, OggFile.Load(path)).Find())}");
            lines.Add(SoundChecker.CheckMusic(path, score));
        }
        lines.AddRange(Oggs(placeFolder).Where(IsMeant).Select(SoundChecker.CheckPlace));
        // The files are checked in parallel, but AsOrdered keeps the lines in the order of the
        // names, so that two reports can be compared.
        lines.AddRange(Oggs(effectFolder).Where(IsMeant).AsParallel().AsOrdered().WithDegreeOfParallelism(Hands).Select(CheckEffect));
        Console.WriteLine(string.Join('\n', lines));
        // The verdict is read from the text of the lines, so a checker has to put FaultMark into a
        // line to make the check fail, and must not use it in a harmless one.
        return !lines.Any(line => line.Contains(SoundChecker.FaultMark));
    }

    /// <summary>A moment with a melody may be as loud as its score says.</summary>
    private string CheckEffect(string path)
    {
        // Only effects recorded from a moment have a score here. Recipe effects pass null, which
        // leaves the checker without a loudness from a score.
        string score = Path.Combine(momentFolder, Path.GetFileNameWithoutExtension(path) + ".score");
        return SoundChecker.CheckEffect(path, File.Exists(score) ? ScoreReader.Read(score).Loudness : null);
    }

    /// <summary>Draws every score, and every sound as waveform and spectrum, so that they can be checked without listening.</summary>
    public void DrawPictures(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (string path in Scores(scoreFolder))
            ScorePicture.Save(ScoreReader.Read(path), Path.Combine(folder, Path.GetFileNameWithoutExtension(path) + ".png"));
        Picture.Save(Load(musicFolder), 1, 1500, Path.Combine(folder, "music.png"));
        // Splits the effects into sheets of 48: 100 effects give effects-1 and effects-2 with 48
        // each and effects-3 with 4.
        foreach ((int index, (string, Clip)[] sheet) in Load(effectFolder).Chunk(48).Index())
            Picture.Save(sheet, 8, 180, Path.Combine(folder, $"effects-{index + 1}.png"));
        Picture.Save(Load(placeFolder), 1, 1500, Path.Combine(folder, "places.png"));
    }

    /// <summary>
    /// Records the scores of one folder into another under the same names, and prints how loud each
    /// part came out so that the balance can be judged.
    /// </summary>
    private void Record(string scores, string sounds, double quality, string? name)
    {
        Directory.CreateDirectory(sounds);
        foreach (
            string path in Scores(scores).Where(path => name is null || Path.GetFileName(path).StartsWith(name, StringComparison.Ordinal))
        )
        {
            // A new studio for each score, as Balance is read from it after the recording and has
            // to describe this piece alone.
            Studio studio = new(hall);
            Clip clip = studio.Record(ScoreReader.Read(path));
            OggFile.Save(clip, Path.Combine(sounds, Path.GetFileNameWithoutExtension(path) + ".ogg"), quality);
            Console.WriteLine(
                $"{Path.GetFileName(path)}: {string.Join(", ", studio.Balance.Select(part => $"{part.Part} {part.Loudness:0}"))}"
            );
        }
    }

    /// <summary>
    /// GetFiles promises no order, so the paths are sorted to keep reports and sheets the same on
    /// every machine.
    /// </summary>
    private static IEnumerable<string> Scores(string folder) => Directory.GetFiles(folder, "*.score").Order(StringComparer.Ordinal);

    private static IEnumerable<string> Oggs(string folder) => Directory.GetFiles(folder, "*.ogg").Order(StringComparer.Ordinal);

    /// <summary>
    /// Decodes the whole folder into memory at once, because a sheet needs its clips together.
    /// </summary>
    private static List<(string Title, Clip Clip)> Load(string folder) =>
        [.. Oggs(folder).Select(path => (Path.GetFileNameWithoutExtension(path), OggFile.Load(path)))];
}
