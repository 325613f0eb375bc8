namespace Viruzurive.BattleScene.Status;

/// <summary>
/// The actions that the player may take at the moment. Lessons allow them one after another; without a lesson all are allowed.
/// </summary>
public sealed class AvailableActionsHelper : ObjectUnderProfiler
{
    public enum Action
    {
        CAMERA_MOVE = 0,
        CELL_TAP = 1,
        SPELL_TAP = 2,
        SPELL_HOLD = 3,
        INITIATIVE_TAP = 4,
        NEXT_TURN = 5,
        NEXT_TURN_AUTO = 6,
        OPTIONS = 7,
        REVIVE_TAP = 8,
    }

    private readonly List<Action> disabledActions = [];

    /// <summary>The only cells that take taps. When the list is empty, all do.</summary>
    public List<IntVector2> cellPositions = [];

    /// <summary>The only spells that may be used. When the list is empty, all may.</summary>
    public List<string> spells = [];

    public AvailableActionsHelper DisableAction(Action a)
    {
        if (!IsDisabled(a))
            disabledActions.Add(a);
        return this;
    }

    public AvailableActionsHelper EnableAction(Action a)
    {
        disabledActions.Remove(a);
        return this;
    }

    public bool IsDisabled(Action a) => disabledActions.Contains(a);

    public AvailableActionsHelper DisableAll()
    {
        EnableAll();
        disabledActions.AddRange(Enum.GetValues<Action>());
        return this;
    }

    public AvailableActionsHelper EnableAll()
    {
        disabledActions.Clear();
        cellPositions.Clear();
        spells.Clear();
        return this;
    }

    /// <returns>True when the cell is refused.</returns>
    public bool TestCell(IntVector2 pos) => cellPositions.Count > 0 && !cellPositions.Contains(pos);

    /// <returns>True when the spell is refused.</returns>
    public bool TestSpell(string spellId) => spells.Count > 0 && !spells.Contains(spellId);
}
