/*
 * Shows one unit's numbers and a button for each spell it can be given to use. UiGameHud calls
 * SetActiveUnit in its frames, so the buttons are rebuilt only when the unit changes, while the
 * text and the buttons' state are renewed at each call. A click goes through Use, which decides
 * whether the spell reaches the scene's context.
 */
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Core.Lifetime;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>The shown unit's numbers and spells.</summary>
public sealed class UiGameHudTeam : ComponentUnderProfiler
{
    private readonly List<UiGameHudSpell> spells = [];
    private Unit? shown;

    public required SceneManager scene { get; init; }
    public required Label numbers { get; init; }
    public required Row buttons { get; init; }

    /// <summary>
    /// Gives null when the shown unit has no button for this spell.
    /// </summary>
    public UiGameHudSpell? GetSpellView(Spell spell) => spells.Find(view => view.spell == spell);

    /// <summary>Where gained elements fly to.</summary>
    public SceneObject? GetElementTarget(int stat) => stat == Stat.None ? null : numbers.sceneObject;

    /// <summary>Something has arrived at its counter.</summary>
    public void OnValueChanged(int stat, int delta)
    {
    }

    public void SetActiveUnit(Unit? unit)
    {
        // Compares with the unit shown before, so it must run ahead of the next line. Rebuilding
        // at each call would destroy buttons while they are being pressed.
        if (unit != shown) ShowSpells(unit);
        shown = unit;
        if (unit is null) return;
        numbers.text = $"{unit.name}  <sprite name=\"health\">{unit.hpAbs}/{unit.maxhp}  <sprite name=\"moves\">{unit.move}  "
            + $"<sprite name=\"fire\">{unit.fire} <sprite name=\"wind\">{unit.air} <sprite name=\"earth\">{unit.earth} <sprite name=\"water\">{unit.water}";
        // Asked anew each time, since what the unit can pay for may change while it stays shown.
        foreach (UiGameHudSpell view in spells) view.button.interactable = unit.CanUseSpell(view.spell);
    }

    /// <summary>
    /// Null leaves the row empty: the loop then has nothing to go through, which is why unit! holds
    /// inside it.
    /// </summary>
    private void ShowSpells(Unit? unit)
    {
        foreach (UiGameHudSpell old in spells) old.sceneObject.Destroy();
        spells.Clear();
        foreach (Spell spell in unit?.spellsForUse ?? [])
        {
            // The click keeps the unit for which the button was made, and Use compares it with the
            // active one.
            Button button = buttons.transform.AddButton(ButtonKind.Second, $"skill/ID_{spell.id}", () => Use(unit!, spell));
            spells.Add(button.sceneObject.Add(new UiGameHudSpell { spell = spell, button = button }));
        }
    }

    /// <summary>
    /// The panel may show a previewed unit or one that acts later, so a click counts only for the
    /// active unit, with input unlocked and no AI in control of it.
    /// </summary>
    private void Use(Unit unit, Spell spell)
    {
        if (scene.uiGameHud.InputEnabled && unit == scene.context.activeUnit && !scene.context.IsAiUnitControl(unit)) scene.context.OnUseSpell(unit, spell);
    }
}
