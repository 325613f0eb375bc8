/*
 * Wires the developers' buttons to GameCheats and lists a unit's values in a panel of its own.
 * AddCheats builds both components and calls Connect, after which a tap leads straight to a cheat,
 * to the list or to closing the tab. The list is a snapshot: ShowFor throws the old rows away and
 * makes new ones each time it opens, and they don't follow the battle afterwards.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Tools;

/// <summary>The developers' buttons over a battle. None of them saves the battle, since it is saved after each step anyway.</summary>
public sealed class UiGameHudCheat : Component
{
    public required InputTrigger winBtn { get; init; }
    public required InputTrigger loseBtn { get; init; }
    public required InputTrigger moveBtn { get; init; }
    public required InputTrigger resourcesBtn { get; init; }
    public required InputTrigger ai_onoff { get; init; }
    public required InputTrigger statsCheck { get; init; }
    public required InputTrigger closeBtn { get; init; }
    public required UiGameHudCheatStats stats_root { get; init; }

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;

    /// <summary>
    /// Meant for one call per tab, since each call adds another handler to each button. After two
    /// calls a tap would switch the automatic battle on and off again at once.
    /// </summary>
    internal void Connect(GameCheats cheats)
    {
        // The cast gives the list its type, which a collection expression doesn't have by itself.
        // The entry for the numbers asks for the active unit at the moment of the tap, not now.
        foreach (
            (InputTrigger button, Action act) in ((InputTrigger, Action)[])
                [
                    (winBtn, cheats.Win),
                    (loseBtn, cheats.Lose),
                    (moveBtn, cheats.MoveAnybody),
                    (resourcesBtn, cheats.GiveElements),
                    (ai_onoff, cheats.SwitchAutoBattle),
                    (statsCheck, () => stats_root.ShowFor(cheats.scene.context.activeUnit)),
                    (closeBtn, Hide),
                ]
        )
            button.EventTap += _ => act();
    }
}

/// <summary>The developers' list of a unit's current values, as the rules see them.</summary>
public sealed class UiGameHudCheatStats : Component
{
    /// <summary>
    /// The rows appear in this order. Each number is the index under which unit.stat keeps the
    /// value.
    /// </summary>
    private static readonly (string Name, int Stat)[] shown =
    [
        ("health", Stat.Hp),
        ("most health", Stat.MaxHp),
        ("moves", Stat.Move),
        ("speed", Stat.Speed),
        ("fire", Stat.Fire),
        ("air", Stat.Air),
        ("earth", Stat.Earth),
        ("water", Stat.Water),
        ("might", Stat.Might),
        ("intelligence", Stat.Intelligence),
        ("luck", Stat.Luck),
        ("dexterity", Stat.Dexterity),
        ("regeneration", Stat.Regeneration),
    ];

    public required Label _unitInfo { get; init; }

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;

    /// <summary>Shows the values of a unit; a second call for the same one hides them.</summary>
    internal void ShowFor(Unit? unit)
    {
        // An open list is closed by any call, whichever unit is passed, so after a change of the
        // active unit it takes two taps to see the new values.
        if (sceneObject.active || unit is null)
        {
            Hide();
            return;
        }
        _unitInfo.text = string.Create(CultureInfo.InvariantCulture, $"{unit.name}, level {unit.level}");
        // The panel is still inactive here, so the search has to include inactive objects. The
        // array fixes the rows before the first is destroyed.
        foreach (UiGameHudCheatStatItem item in sceneObject.FindAll<UiGameHudCheatStatItem>(inactiveToo: true).ToArray())
            item.sceneObject.Destroy();
        foreach ((string name, int stat) in shown)
            transform.AddStatItem(name, unit.stat[stat].value.ToString(CultureInfo.InvariantCulture));
        Show();
    }
}

/// <summary>
/// Holds a row's two labels and marks the row, so that ShowFor can find and remove it.
/// </summary>
public sealed class UiGameHudCheatStatItem : Component
{
    public required Label _field { get; init; }
    public required Label _desc { get; init; }
}
