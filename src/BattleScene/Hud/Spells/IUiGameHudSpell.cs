using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>The button of one spell.</summary>
public interface IUiGameHudSpell
{
    /// <summary>The unit that would cast the spell.</summary>
    Unit? unit { get; }
    Spell? spell { get; }
    InputTrigger input { get; }
    SceneObject rootObject { get; }

    /// <summary>A lesson keeps the tooltip open. The button casts nothing meanwhile.</summary>
    bool tutorialDisableTooltipAutohide { get; }

    void Init();
    void Init(Unit unit, Spell? spell);

    /// <summary>Shows what the caster can do now.</summary>
    void Refresh();
    void Release();
    void SetActive(bool active);
    bool IsActive();
    void ActivateState(HudSpellState state);
    void TutorialDisableTooltipAutohide();
    void HideTooltip();
}
