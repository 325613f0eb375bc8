using System.Globalization;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Banners;

/// <summary>A short banner that says whose turn it is, who has fallen, or something to the player.</summary>
public sealed class NotificationShort : NotificationBase
{
    public required Label text { get; init; }

    private Unit? announced;

    /// <summary>Whether the banner is being shown.</summary>
    public bool isLocked => canvasGroup.interactable;

    /// <summary>Whether the banner is just saying that it is this unit's turn.</summary>
    public bool Announces(Unit? unit) => isLocked && unit is not null && announced == unit;

    public void InitTurnStart(Unit unit)
    {
        announced = unit;
        bool isPlayers = unit.team.isPlayers;
        ShowSide(isPlayers);
        text.text = string.Format(CultureInfo.InvariantCulture, Text(isPlayers, "notify_turn_player", "notify_turn_enemy"), NameOf(unit));
    }

    public void InitDeath(Unit unit)
    {
        announced = null;
        bool isPlayers = unit.team.isPlayers;
        ShowSide(isPlayers);
        text.text = $"{Text(isPlayers, "notify_player_unit_dead", "notify_enemy_unit_dead")}\n{NameOf(unit)}";
    }

    public void InitWithText(string text)
    {
        announced = null;
        BackgroundGray();
        this.text.text = text;
    }
}
