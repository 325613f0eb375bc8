using Viruzurive.Player.Money;

namespace Viruzurive.Player.Arenas;

public interface IArenaModeEventConfig
{
    string id { get; }
    string notificationId { get; }
    string nameId { get; }
    string panelDescriptionId { get; }
    string shortDescriptionId { get; }
    string detailedDescriptionId { get; }
    string spriteName { get; }

    /// <summary>The price of a run. The first one in each opening is free.</summary>
    IBill price { get; }
    int totalWaves { get; }

    /// <summary>When the event opens for the first time, in seconds like all times here.</summary>
    int startAccess { get; }
    int endAccess { get; }
    int repeatTime { get; }
    string map { get; }
    int unlockLevel { get; }

    /// <param name="wavesIndex">0 is what everybody gets, 1 the first wave.</param>
    string GetRewardForWave(int wavesIndex);
}
