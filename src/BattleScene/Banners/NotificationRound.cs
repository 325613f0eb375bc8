/*
 * Prepares colour and number from the unit's team; showing the banner takes a separate call of
 * Show.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Banners;

/// <summary>Announces a new round.</summary>
public sealed class NotificationRound : NotificationBase
{
    public required Label text { get; init; }

    public void InitRoundStart(Unit unit)
    {
        ShowSide(unit.team.isPlayers);
        // Rounds count from 0, so round 0 reads "1".
        text.text = (unit.team.round + 1).ToString(CultureInfo.InvariantCulture);
    }
}
