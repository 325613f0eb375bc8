using System.Globalization;
using System.Text;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Texts;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The tooltip beside a unit that says who it is. It opens towards the middle of the screen.</summary>
public sealed class UiGameHudShortTooltip : HudPart
{
    public required SceneObject _root { get; init; }
    public required Label _text { get; init; }

    /// <summary>Shows the tooltip beside an object on the field.</summary>
    public void Show(Unit unit, Transform owner, int offset) => Show(unit, scene.cameras.main.WorldCameraToUISpace(owner.position), offset);

    /// <summary>Shows the tooltip beside a part of the interface.</summary>
    public void ShowUi(Unit unit, Transform owner, int offset) => Show(unit, owner.position, offset);

    public void Hide() => _root.active = false;

    /// <summary>Mirrors the frame away from the nearest corner, and the text back.</summary>
    public Vector3 ModifySelf(Vector3 position)
    {
        Vector3 side = new(position.X > world.view.width / 2 ? -1 : 1, position.Y > world.view.height / 2 ? -1 : 1, 1);
        _root.transform.localScale = _text.transform.localScale = side;
        return side;
    }

    public static string GetUnitShortDesc(Unit unit)
    {
        StringBuilder text = new(Localization.Loc(unit.hero.locId));
        text.Append('\n')
            .AppendFormat(CultureInfo.InvariantCulture, Localization.Loc("ui/unit_health"), unit.hpAbs, unit.stat[Stat.MaxHp].value)
            .Append('\n');
        if (unit.inputDamageBonus != 0)
            text.AppendFormat(CultureInfo.InvariantCulture, Localization.Loc("ui/unit_armour"), unit.inputDamageBonus).Append('\n');
        if (SceneManager.Context?.GetDodgeChance(unit) is > 0 and int dodges)
            text.AppendFormat(CultureInfo.InvariantCulture, Localization.Loc("ui/unit_dodges"), dodges).Append('\n');
        foreach (Buff coming in unit.buffs.Where(static buff => buff.operation.deferred))
            text.AppendFormat(
                    CultureInfo.InvariantCulture,
                    Localization.Loc("ui/unit_awaits"),
                    Localization.Loc(coming.spell.locId, Localization.Dir.skill)
                )
                .Append('\n');
        foreach (Spell spell in unit.spells)
            text.Append('\n').Append(Localization.Loc(spell.locId, Localization.Dir.skill));
        return text.ToString();
    }

    /// <summary>Describes a hero that isn't in a battle yet, without the bonuses that its side would give it.</summary>
    public static string GetShortDesc(HeroPropertiesSrc hero)
    {
        Match nowhere = new(new(), new RandomGenerator(0));
        Team alone = nowhere.team1 = nowhere.team2 = new(nowhere, "", new());
        WarmodeUnit unit = new(hero.id, alone, new());
        unit.upgrade.ApplyStats();
        return GetUnitShortDesc(unit);
    }

    protected override void Created() => Hide();

    private void Show(Unit unit, Vector3 at, int offset)
    {
        _root.active = true;
        Vector3 side = ModifySelf(at);
        _root.transform.position = at;
        _root.transform.localPosition += side with { Z = 0 } * offset;
        _text.text = HudStyles.WithTitle(GetUnitShortDesc(unit));
    }
}
