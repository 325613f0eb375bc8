using System.Globalization;

namespace Viruzurive.Game.Platform;

/// <summary>
/// Keeps the log in the player's folder, for whoever has to find out what went wrong. Errors are also told to who started the game from a
/// console.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";

    private const string OlderName = "log-older.txt";
    private const long MostBytes = 1 << 20;

    // What fails in every frame writes gigabytes a day, and on a full disk no progress is saved. The log's beginning says what it was.
    private const long FullBytes = 1 << 24;

    private readonly Lock gate = new();
    private readonly TimeProvider clock;
    private readonly StreamWriter? file;

    public LogFile(string folder, TimeProvider clock)
    {
        this.clock = clock;
        file = Open(folder);
        Log.OnWritten += Write;
    }

    public void Dispose()
    {
        Log.OnWritten -= Write;
        lock (gate)
            try
            {
                file?.Dispose();
            }
            catch (IOException refused)
            {
                // closing the log tries once more to write what a full disk has refused
                Console.Error.WriteLine($"The end of the log is lost: {refused.Message}");
            }
    }

    private static StreamWriter? Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            FileInfo current = new(Path.Combine(folder, Name));
            if (current.Exists && current.Length > MostBytes)
                File.Move(current.FullName, Path.Combine(folder, OlderName), overwrite: true);
            // A second game that finds this one running writes here too: each line goes to where the file ends by then.
            return new(new FileStream(current.FullName, FileMode.OpenOrCreate, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The log can't be kept: {refused.Message}");
            return null;
        }
    }

    private void Write(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Console.Error.WriteLine(line.Text);
        string text = string.Create(CultureInfo.InvariantCulture, $"{clock.GetUtcNow():yyyy-MM-dd HH:mm:ss.fff} {line.Level} {line.Text}");
        lock (gate)
            try
            {
                if (file?.BaseStream.Seek(0, SeekOrigin.End) < FullBytes)
                    file.WriteLine(text);
            }
            catch (Exception refused) when (refused is IOException or ObjectDisposedException)
            {
                // A full disk must not end the game, and there is nobody else to tell.
            }
    }
}
