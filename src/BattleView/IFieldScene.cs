using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleView;

/// <summary>
/// Connects the field with the battle: the field asks it for what it needs to know, and reports what happens on the screen.
/// </summary>
public interface IFieldScene
{
    GroundView groundView { get; }
    GameCamera gameCamera { get; }
    IdleManager idleManager { get; }
    UiStats uiStats { get; }
    IFieldInput input { get; }
    IFieldHud hud { get; }

    /// <summary>
    /// The landmark far behind the field: what the campaign's map shows at the place of the battle; null for a battle without such a place.
    /// </summary>
    string? landmark { get; }

    /// <summary>Called when a walking unit enters the cell on the screen. The rules take the step now.</summary>
    /// <returns>Whether the unit may walk on.</returns>
    bool EnterCell(Unit unit, GroundCell cell);

    /// <summary>Ends in the first frame in which nobody holds the battle.</summary>
    IEnumerator WaitWhileLocked();

    void OnHeroHit(Unit unit, Unit? attacker);

    /// <summary>Called when the hero's fall has been shown.</summary>
    void OnHeroDeath(Unit unit);
}

/// <summary>Takes what the player does on the cells.</summary>
public interface IFieldInput
{
    void OnCellClick(GroundCellView cellView);
    void OnCellEnter(GroundCellView cellView);
    void OnCellExit(GroundCellView cellView);
    void OnCellHold(GroundCellView cellView);
    void OnCellHoldEnd(GroundCellView cellView);
    void OnCellSwipe(GroundCellView from, GroundCellView to);
    void OnDragEnd();

    /// <summary>Whether a drag that begins on this cell leads the active unit or a zone. Any other drag moves the camera.</summary>
    bool IsInteractable(GroundCellView cellView);
}

/// <summary>What the field needs from the HUD that lies over it.</summary>
public interface IFieldHud
{
    bool InputEnabled { get; }
    float scaleFactor { get; }

    void LockInput();
    void UnlockInput();

    /// <summary>The way from the middle of the screen to the middle of the part that the HUD leaves free.</summary>
    Vector2 GetVisualRectOffset();

    /// <summary>The parent object for everything that flies to a counter.</summary>
    SceneObject GetConsumptionAnimationsRoot();

    /// <summary>Finds the counter to which a gained element flies; null for a token without a counter.</summary>
    RectTransform? FindCounter(TokenTypeEnum type);

    /// <summary>Lets the counter react to a changed number.</summary>
    void OnValueChanged(int stat, int change);
}
