using System.Globalization;

namespace Viruzurive.Game.Platform;

/// <summary>The options of the command line. Players give none; scripts use them to look at the game.</summary>
internal sealed record PlayRequest
{
    private const float UsualSeconds = 3;

    /// <summary>The seconds after which the game ends by itself.</summary>
    public float? Seconds { get; private init; }

    /// <summary>The file to which the last picture is written.</summary>
    public string? Picture { get; private init; }

    /// <summary>
    /// Whether to go straight to the city, past the logos, the first questions and the battle tutorial, as a player who has been here
    /// before.
    /// </summary>
    public bool GoesToCity { get; private init; }

    /// <summary>Whether to go straight to the menu of battles, which then stands in the city's place.</summary>
    public bool GoesToMenu { get; private init; }

    /// <summary>Whether to go on from that menu into its scenario.</summary>
    public bool GoesToBattle { get; private init; }

    /// <summary>Whether a bar over the game says how many pictures a second it draws.</summary>
    public bool ShowsFrameRate { get; private init; }

    /// <summary>Whether to enable keys that change a running battle, and the simulator.</summary>
    public bool IsDevelopment { get; private init; }

    /// <summary>Whether to play as if the profile lay on a game server. That profile is separate from the player's own.</summary>
    public bool KeepsProfileOnServer { get; private init; }

    /// <summary>The link by which somebody has opened the game, as the system hands it over.</summary>
    public string Link { get; private init; } = "";

    /// <summary>Whether a script has started the game, so that nobody is there to read a message.</summary>
    public bool IsScript => Seconds is not null || GoesToMenu || GoesToCity;

    /// <exception cref="ArgumentException">The message says what is wrong.</exception>
    public static PlayRequest Read(string[] words)
    {
        PlayRequest request = new();
        int i = 0;
        for (; i < words.Length; i++)
            request = words[i] switch
            {
                "--seconds" => request with { Seconds = ReadSeconds(Next()) },
                "--picture" => request with { Picture = ReadFile(Next()) },
                "--to-city" => request with { GoesToCity = true },
                "--to-menu" => request with { GoesToMenu = true },
                "--to-battle" => request with { GoesToMenu = true, GoesToBattle = true },
                "--frame-rate" => request with { ShowsFrameRate = true },
                "--development" => request with { IsDevelopment = true },
                "--server-profile" => request with { KeepsProfileOnServer = true },
                string link when link.Contains("://", StringComparison.Ordinal) => request with { Link = link },
                string other => throw new ArgumentException($"There is no option {other}, only these:\n{ListOptions()}"),
            };
        return request.Picture is null ? request : request with { Seconds = request.Seconds ?? UsualSeconds };

        string Next() => ++i < words.Length ? words[i] : throw new ArgumentException($"{words[i - 1]} lacks its value.");
    }

    /// <summary>Lists what each option does. "./play" reads the same list, to refuse an unknown one before it builds the game.</summary>
    public static string ListOptions()
    {
        using StreamReader list = new(typeof(PlayRequest).Assembly.GetManifestResourceStream("options.txt")!);
        return list.ReadToEnd().TrimEnd();
    }

    // Checks the folder at once, not only after the game has been played for the picture.
    private static string ReadFile(string path) =>
        Directory.Exists(Path.GetDirectoryName(Path.GetFullPath(path)))
            ? path
            : throw new ArgumentException($"There is no folder for the picture \"{path}\".");

    private static float ReadSeconds(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float seconds) && seconds is >= 0 and <= 86400
            ? seconds
            : throw new ArgumentException($"\"{text}\" are no seconds.");
}
