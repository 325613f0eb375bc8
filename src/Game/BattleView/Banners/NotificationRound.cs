/*
 * Announces a round, with the ribbon of the unit's side.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;

namespace Viruzurive.Game.BattleView.Banners;

public sealed class NotificationRound : NotificationText
{
    /// <summary>
    /// Rounds count from 0, so the first is written as 1.
    /// </summary>
    public void InitRoundStart(Unit unit) =>
        Write(string.Format(CultureInfo.InvariantCulture, Localization.Loc("notify_round", Localization.Dir.ui), unit.team.round + 1), IsPlayers(unit));
}
