using System.Globalization;
using System.Text.Json;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>
/// The account, the saved games and the records as files of one folder, which may be synchronised with other machines.
/// Every file is written beside the old one and takes its name, so that nobody copies half of it.
/// </summary>
public sealed class SavesFolder(string path, TimeProvider deviceTime)
{
    private const string AccountFile = "account.json";
    private const string SaveExtension = ".save";
    private const int MostReplaced = 200;

    /// <summary>The folder that the player has chosen, or one beside the other data.</summary>
    public static SavesFolder Choose(InstallationSettings settings, string userFolder, TimeProvider deviceTime) =>
        new(settings.savesFolder.Length > 0 ? settings.savesFolder : Path.Combine(userFolder, "saves"), deviceTime);

    /// <param name="idOfNew">For a folder that has no account yet; empty for a new id.</param>
    /// <exception cref="IOException"/>
    public PlatformAccount ReadAccount(string idOfNew)
    {
        string file = Path.Combine(path, AccountFile);
        if (Read<PlatformAccount>(file) is { id.Length: > 0 } known)
            return known;
        PlatformAccount account = new(idOfNew.Length > 0 ? idOfNew : Guid.NewGuid().ToString(), Environment.UserName);
        Write(file, JsonSerializer.SerializeToUtf8Bytes(account));
        return account;
    }

    /// <summary>Copies that others have laid beside the saved games, such as "vmqorv (2).save", aren't among them.</summary>
    public IReadOnlyList<string> ListSaves() =>
        [
            .. Directory
                .EnumerateFiles(path, "*" + SaveExtension)
                .Select(file => Path.GetFileNameWithoutExtension(file))
                .Where(static id => Uri.EscapeDataString(id) == id)
                .Order(StringComparer.Ordinal),
        ];

    public byte[] ReadSave(string id) => File.ReadAllBytes(FileOf(id));

    /// <summary>Writes a saved game, and keeps the replaced one under its date, since two machines could overwrite each other's.</summary>
    public void WriteSave(string id, byte[] data)
    {
        string file = FileOf(id);
        if (File.Exists(file))
            Keep(file, id);
        Write(file, data);
    }

    public void DeleteSave(string id)
    {
        Keep(FileOf(id), id);
        File.Delete(FileOf(id));
    }

    /// <summary>The player's best score in a table since the given time; none when he has no score there.</summary>
    public long? BestScore(string table, DateTimeOffset since) =>
        ReadScores(table).Where(score => score.time >= since.ToUnixTimeSeconds()).Select(score => (long?)score.points).Max();

    public void AddScore(string table, long points)
    {
        // Older scores that the new one reaches can't be the best of any period, so they are dropped.
        List<Score> scores =
        [
            .. ReadScores(table).Where(score => score.points > points),
            new(points, deviceTime.GetUtcNow().ToUnixTimeSeconds()),
        ];
        Write(ScoresFileOf(table), JsonSerializer.SerializeToUtf8Bytes(scores));
    }

    /// <returns>
    /// The file's content; none when there is no such file. A damaged file is renamed, so that it doesn't block later ones.
    /// </returns>
    private static T? Read<T>(string file)
        where T : class
    {
        if (!File.Exists(file))
            return null;
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(file));
        }
        catch (JsonException damaged)
        {
            Log.Warning($"SavesFolder.Read ~ [{file}] begins anew: {damaged.Message}");
            File.Move(file, file + ".damaged", true);
            return null;
        }
    }

    private static void Write(string file, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string next = file + ".new";
        using (FileStream stream = new(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            try
            {
                stream.Write(data);
                stream.Flush(flushToDisk: true); // or a power cut leaves zeros under the old name
            }
            catch (IOException)
            {
                stream.SetLength(0); // on a full disk, half a copy takes the room that the game itself needs
                throw;
            }
        File.Move(next, file, true);
    }

    private string FileOf(string id) => Path.Combine(path, Uri.EscapeDataString(id) + SaveExtension);

    private string ScoresFileOf(string table) => Path.Combine(path, "records", Uri.EscapeDataString(table) + ".json");

    private List<Score> ReadScores(string table) => Read<List<Score>>(ScoresFileOf(table)) ?? [];

    private void Keep(string file, string id)
    {
        DirectoryInfo replaced = Directory.CreateDirectory(Path.Combine(path, "replaced"));
        string date = deviceTime.GetUtcNow().ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
        File.Copy(file, Path.Combine(replaced.FullName, $"{id} {date}{SaveExtension}"), true);
        foreach (FileInfo old in replaced.GetFiles().OrderByDescending(kept => kept.Name, StringComparer.Ordinal).Skip(MostReplaced))
            old.Delete();
    }

    private readonly record struct Score(long points, long time);
}
