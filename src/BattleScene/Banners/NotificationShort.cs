using System.Globalization;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Banners;

/// <summary>A short banner that says whose turn it is, who has fallen, or something to the player.</summary>
public sealed class NotificationShort : NotificationBase
{
    public required Label text { get; init; }

    /// <summary>Whether the banner is being shown.</summary>
    public bool isLocked => canvasGroup.interactable;

    public void InitTurnStart(Unit unit)
    {
        bool isPlayers = unit.team.isPlayers;
        ShowSide(isPlayers);
        text.text = string.Format(CultureInfo.InvariantCulture, Text(isPlayers, "notify_turn_player", "notify_turn_enemy"), NameOf(unit));
    }

    public void InitDeath(Unit unit)
    {
        bool isPlayers = unit.team.isPlayers;
        ShowSide(isPlayers);
        text.text = $"{Text(isPlayers, "notify_player_unit_dead", "notify_enemy_unit_dead")}\n{NameOf(unit)}";
    }

    public void InitWithText(string text)
    {
        BackgroundGray();
        this.text.text = text;
    }
}
