/*
 * Turns the text of a score into a Score in two steps. ReadLines sorts the lines into header
 * entries, parts, patterns and sections; Perform then lays the sections end to end in the order
 * that the header gives, chords and tempo first, the bars of each part afterwards. The fields
 * gather the lines of one score, so Read makes a new reader for each call. A FormatException from
 * either step gets the file name put in front.
 */
using System.Globalization;
using Viruzurive.Music.Performance;

namespace Viruzurive.Music.Notation;

/// <summary>Reads the text form of a score; README.md shows it.</summary>
public sealed class ScoreReader
{
    private readonly Dictionary<string, string> header = [];
    private readonly Dictionary<string, Pattern> patterns = [];
    private readonly Dictionary<string, Section> sections = [];
    private readonly List<Part> parts = [];

    public static Score Read(string path)
    {
        try
        {
            return new ScoreReader().ReadLines(File.ReadAllLines(path));
        }
        catch (FormatException exception)
        {
            throw new FormatException($"{Path.GetFileName(path)}: {exception.Message}", exception);
        }
    }

    private Score ReadLines(IEnumerable<string> lines)
    {
        // The first section line ends the preamble: from then on a line with any other first word
        // is appended to the current section, so header, part and pattern lines must come before
        // it.
        Section? section = null;
        foreach (string line in lines.Select(line => line.Split("--")[0].Trim()).Where(line => line.Length > 0))
        {
            string[] words = line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries);
            string rest = words.Length > 1 ? words[1].Trim() : "";
            if (words[0] == "section")
            {
                // Parse sees only the sections read so far, so "like" must name one that stands
                // higher up.
                section = Section.Parse(rest, sections);
                sections.Add(section.Name, section);
            }
            else if (section is not null)
                section.Append(words[0], rest);
            else if (words[0] == "part")
                parts.Add(ParsePart(rest));
            else if (words[0] == "pattern")
            {
                string[] halves = rest.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries);
                patterns.Add(halves[0], Pattern.Parse(halves[1].Trim()));
            }
            else
                header.Add(words[0], rest);
        }
        return Perform();
    }

    private Score Perform()
    {
        // 6/8 gives a bar of 4 * 6 / 8 = 3 quarter notes with a pulse of 1.5; 3/4 has the same bar
        // but a pulse of 1.
        double[] times = [.. header["time"].Split('/').Select(number => double.Parse(number, CultureInfo.InvariantCulture))];
        Score score = new()
        {
            Title = header["title"],
            BeatsPerBar = 4 * times[0] / times[1],
            Pulse = times[1] == 8 && times[0] % 3 == 0 ? 1.5 : 1,
            Loudness = double.Parse(header.GetValueOrDefault("loudness", "-16"), CultureInfo.InvariantCulture),
            Loops = header.GetValueOrDefault("loops", "yes") == "yes",
        };
        score.Parts.AddRange(parts);
        List<Section> order = header["order"].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => sections[name]).ToList();
        double tempo = double.Parse(header["tempo"], CultureInfo.InvariantCulture);

        double start = 0;
        List<double> starts = [];
        foreach (Section section in order)
        {
            section.Require(parts.Select(part => part.Name).ToList());
            starts.Add(start);
            // The chords must be written before score.Length is read below, since that is the end
            // of the last chord: it closes this section's tempo span and is where the next section
            // starts.
            section.WriteChords(score, start);
            score.Tempo.Add(start, score.Length, score.BeatsPerBar, tempo * section.Speed, section.Slowing);
            start = score.Length;
        }
        // A loop of its own, so that the chords and tempo of the whole piece are in the score
        // before the first writer starts.
        foreach (Part part in parts)
        {
            PartWriter writer = new(score, part, patterns);
            foreach ((Section section, double sectionStart) in order.Zip(starts))
                writer.Write(section.BarsOf(part.Follows ?? part.Name), sectionStart);
            writer.Finish();
        }
        return score;
    }

    /// <summary>Reads "flute Flute level -2 place -20 hall 30" or "oboe Oboe follows flute octave -1".</summary>
    private static Part ParsePart(string text)
    {
        string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        double Setting(string name, double otherwise)
        {
            // The value is the word after the name, so settings may come in any order; a missing
            // name gives the default.
            int index = Array.IndexOf(words, name);
            return index < 0 ? otherwise : double.Parse(words[index + 1], CultureInfo.InvariantCulture);
        }
        return new Part(words[0], Instrument.Get(words[1]))
        {
            LevelDecibels = Setting("level", 0),
            Place = Setting("place", 0),
            Hall = Setting("hall", 30),
            Octave = (int)Setting("octave", 0),
            Follows = words.SkipWhile(word => word != "follows").ElementAtOrDefault(1),
        };
    }
}
