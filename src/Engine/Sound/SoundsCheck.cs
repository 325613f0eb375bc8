/*
 * Compares the sound table with the recordings on disk in both directions and reports what doesn't
 * match. Run goes through groups, playlists and places, and Look examines each recording they name
 * while collecting its path in one shared set. The search of the folders has to come after that,
 * since it takes a file whose path isn't in the set for unused.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;

namespace Viruzurive.Engine.Sound;

/// <summary>Checks that every name that can be played has its recordings, and every recording has a name.</summary>
public sealed class SoundsCheck : IContentCheck
{
    private const string All = "*.ogg";

    public void Run(ContentReport report)
    {
        // Without a table no file would count as named, and each would be reported as never
        // played.
        if (report.Read<SoundTable>(SoundLibrary.Table) is not { } table)
            return;
        report.Count("sounds", table.groups.Count);

        HashSet<string> named = new(StringComparer.Ordinal);
        foreach ((string name, SoundGroupSource group) in table.groups)
        {
            if (group.clips.Count == 0)
                report.Fault(SoundLibrary.Table, $"groups.{name}", "has no recording.");
            foreach (string clip in group.clips)
                Look(report, named, SoundLibrary.EffectFolder, clip, $"groups.{name}");
        }
        foreach ((string name, IReadOnlyList<SongSource> songs) in table.playlists)
        foreach (SongSource song in songs)
            Look(report, named, SoundLibrary.MusicFolder, song.clip, $"playlists.{name}");
        foreach ((string name, PlaceSource place) in table.places)
        {
            Look(report, named, SoundLibrary.PlaceFolder, place.clip, $"places.{name}");
            // Passers are names of groups, not of recordings, so it is enough that the group
            // exists; its clips were examined above.
            foreach (string passer in (place.passers ?? []).Where(passer => !table.groups.ContainsKey(passer)))
                report.Fault(SoundLibrary.Table, $"places.{name}", $"names the group '{passer}', which isn't there.");
        }
        foreach ((string set, IReadOnlyList<string> groups) in table.sets)
        foreach (string group in groups.Where(group => !table.groups.ContainsKey(group)))
            report.Fault(SoundLibrary.Table, $"sets.{set}", $"names the group '{group}', which isn't there.");

        // Music isn't searched, so a song without a playlist goes unreported. The files are sorted
        // because the system promises no order.
        foreach (string folder in (string[])[SoundLibrary.EffectFolder, SoundLibrary.PlaceFolder])
        foreach (
            string file in Directory
                .EnumerateFiles(report.Content.PathOf(folder), All)
                .Select(path => folder + Path.GetFileName(path))
                .Order(StringComparer.Ordinal)
        )
            if (!named.Contains(file))
                report.Fault(file, "", "is never played.");
    }

    private static void Look(ContentReport report, HashSet<string> named, string folder, string clip, string path)
    {
        string file = folder + clip + SoundLibrary.Extension;
        // A recording that several entries share is examined once, and a missing one is reported
        // only under the first entry that names it.
        if (!named.Add(file))
            return;
        if (!report.Content.Exists(file))
        {
            report.Fault(SoundLibrary.Table, path, $"needs the recording '{file}', which isn't there.");
            return;
        }
        try
        {
            // The length is read only when the pages are whole, so a file gets one fault at most.
            if (!OggPages.AreWhole(File.ReadAllBytes(report.Content.PathOf(file))))
                report.Fault(file, "", "is damaged.");
            else if (OggLength.Read(report.Content.PathOf(file)) <= 0)
                report.Fault(file, "", "is silent.");
        }
        catch (ContentException broken)
        {
            report.Fault(broken);
        }
    }
}
