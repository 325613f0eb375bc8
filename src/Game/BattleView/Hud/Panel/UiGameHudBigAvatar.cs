/*
 * Keeps the portrait of one team's current unit. Init binds the panel to the unit's team,
 * SetActiveUnit then changes the portrait within that team, and Release clears both so that Init
 * can bind it anew.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.BattleView.Hud.Panel;

/// <summary>The large portrait of the panel's unit.</summary>
public sealed class UiGameHudBigAvatar : HudPart
{
    public required Image avatarBg { get; init; }
    public required Image avatarIcon { get; init; }

    public Team? team { get; private set; }
    public Unit? activeUnit { get; private set; }

    public void Init(Unit unit)
    {
        // Has to come before SetActiveUnit, which ignores units of any other team.
        team = unit.team;
        SetActiveUnit(unit);
    }

    public void SetActiveUnit(Unit unit)
    {
        if (unit.team != team || unit == activeUnit) return;
        activeUnit = unit;
        SetActiveVisual();
    }

    public void Release() => (team, activeUnit) = (null, null);

    public void SetActiveVisual()
    {
        if (activeUnit is not null) InitAvatarIcon(activeUnit);
    }

    public void InitAvatarIcon(Unit unit)
    {
        Sprite? picture = scene.uiManager.pictures.Find(unit.hero.avatarIcon);
        // Without a picture both images are hidden, so the portrait of the unit before doesn't
        // linger.
        avatarIcon.sceneObject.active = avatarBg.sceneObject.active = picture is not null;
        if (picture is null) return;
        avatarIcon.sprite = picture;
        // Comes after the sprite is set, because the size is taken from it.
        avatarIcon.SetNativeSize();
        ColorSrc ground = unit.hero.avatarBackColor;
        avatarBg.color = new(ground.r, ground.g, ground.b, 1);
    }
}
