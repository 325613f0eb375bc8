namespace Viruzurive.BattleScene.Controls;

/// <summary>The player's turn in a lesson, which allows one way or one spell and takes the turn back when it has been learned.</summary>
public sealed class ControlPlayerOverride(SceneManager scene) : ControlPlayer(scene)
{
    private const string NoSpell = "INVALID_SPELL_ID";

    private static readonly IntVector2[] nowhere = [new(100, 100)];

    public override bool overrideMode => true;

    public void DisableSpellActions() => allowedSpellId = NoSpell;

    public void DisableMoveActions() => allowedMovePath = nowhere;

    public void SetAllowedSpellId(string spellId) => allowedSpellId = spellId;

    public void SetAllowedMovePath(IReadOnlyList<IntVector2> path) => allowedMovePath = path;
}
