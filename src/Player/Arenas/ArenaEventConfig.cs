using System.Globalization;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Arenas;

/// <summary>What the files of all modes tell of an event. Texts are whole keys.</summary>
public abstract record ArenaEventParameters
{
    public required string id { get; init; }

    /// <summary>The reminder that is sent when the event opens; empty for none.</summary>
    [IdOf<Kind.Reminder>]
    public required string notificationId { get; init; }
    public required string nameId { get; init; }

    /// <summary>The text on the event's card in the arena's hall.</summary>
    public required string panelDescriptionId { get; init; }

    /// <summary>The text in the event's own window.</summary>
    public required string shortDescriptionId { get; init; }

    /// <summary>The text that explains the event's rules.</summary>
    public required string detailedDescriptionId { get; init; }

    [IdOf<Kind.Scene>]
    public required string spriteName { get; init; }

    [Price]
    public required string price { get; init; }

    /// <summary>When the event opens for the first time, in UTC: "31.12.2025.18.00".</summary>
    public required string startAccess { get; init; }
    public required string endAccess { get; init; }

    /// <summary>The seconds from the end of one opening to the beginning of the next.</summary>
    public required int repeatTime { get; init; }

    [IdOf<Kind.Map>]
    public required string map { get; init; }
    public required int unlockLevel { get; init; }

    internal IEnumerable<string> textKeys => [nameId, panelDescriptionId, shortDescriptionId, detailedDescriptionId];
}

/// <summary>An event as the game knows it. Each mode adds its waves.</summary>
public abstract class ArenaEventConfig : IArenaModeEventConfig
{
    private const string DATE_TIME_FORMAT = "dd.MM.yyyy.HH.mm";

    private readonly ArenaEventParameters source;

    /// <exception cref="ContentException"/>
    protected ArenaEventConfig(ArenaEventParameters source)
    {
        this.source = source;
        price = UniversalBill.Parse(source.price, $"{id}: price");
        (startAccess, endAccess) = (ReadTime(source.startAccess, "startAccess"), ReadTime(source.endAccess, "endAccess"));
        if (endAccess - startAccess <= ArenaModeEvent.SECONDS_IN_HOUR)
            throw Wrong($"endAccess has to be more than an hour after startAccess, for in the last hour nobody may begin.");
        if (repeatTime < 0)
            throw Wrong($"repeatTime is {repeatTime}: it would open again before it has closed.");
    }

    public string id => source.id;
    public string notificationId => source.notificationId;
    public string nameId => source.nameId;
    public string panelDescriptionId => source.panelDescriptionId;
    public string shortDescriptionId => source.shortDescriptionId;
    public string detailedDescriptionId => source.detailedDescriptionId;
    public string spriteName => source.spriteName;
    public IBill price { get; }
    public abstract int totalWaves { get; }
    public int startAccess { get; }
    public int endAccess { get; }
    public int repeatTime => source.repeatTime;
    public string map => source.map;
    public int unlockLevel => source.unlockLevel;

    public abstract string GetRewardForWave(int wavesIndex);

    protected ContentException Wrong(string what) => new($"{id}: {what}");

    private int ReadTime(string text, string field) =>
        DateTimeOffset.TryParseExact(
            text,
            DATE_TIME_FORMAT,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal,
            out DateTimeOffset time
        )
            ? (int)time.ToUnixTimeSeconds()
            : throw Wrong($"{field} is \"{text}\", which is no time such as \"31.12.2025.18.00\".");
}
