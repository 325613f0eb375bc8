/*
 * Fills one short banner with a turn, a death or free text; the caller then shows it. The unit's
 * side chooses both the wording and the ribbon.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>Whose turn it is, who has fallen, or a word to the player.</summary>
public sealed class NotificationShort : NotificationText
{
    /// <summary>
    /// True from the moment Show has the lock until the fade-out ends, not while it still queues.
    /// </summary>
    public bool isLocked => canvasGroup.interactable;

    public void InitTurnStart(Unit unit) => Write(string.Format(CultureInfo.InvariantCulture, Text(unit, "notify_turn_player", "notify_turn_enemy"), NameOf(unit)), IsPlayers(unit));
    /// <summary>
    /// The name goes on a second line, whereas the turn's text has it formatted in.
    /// </summary>
    public void InitDeath(Unit unit) => Write($"{Text(unit, "notify_player_unit_dead", "notify_enemy_unit_dead")}\n{NameOf(unit)}", IsPlayers(unit));
    /// <summary>
    /// Belongs to neither side, so it gets the dull ribbon.
    /// </summary>
    public void InitWithText(string text) => Write(text, player: null);

    private static string Text(Unit unit, string player, string enemy) => Localization.Loc(IsPlayers(unit) ? player : enemy, Localization.Dir.ui);
}
