/*
 * Plays one cast from the locking of input to the last leftover change. ShowCast wraps the changes
 * in a CastChanges, which Show passes on to a SpellBookService or to the state picked by Choose.
 * What they leave in it is played at the end, so no change is lost.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Steps;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// Shows each cast with the class made for its kind. Whatever fails on the way, the player can act again afterwards and sees the right
/// numbers.
/// </summary>
public sealed class CastView(SceneManager scene) : ICastView
{
    public IEnumerator ShowCast(SpellAction action, IReadOnlyList<StepEvent> changes)
    {
        CastChanges unseen = new(changes);
        scene.uiGameHud.LockInput();
        yield return scene.playback.Watch(Show(action, unseen));
        scene.uiGameHud.specialPlayer.Stop();
        scene.uiGameHud.UnlockInput();
        // Also covers a cast that showed nothing, for instance because its caster was missing: its
        // changes are all still here.
        foreach (StepEvent late in unseen.TakeAll())
            yield return scene.playback.Play(late);
    }

    private IEnumerator Show(SpellAction action, CastChanges changes)
    {
        if (action.caster is SpellBookUnit || action.spell.isSpellBookSpell)
        {
            yield return new SpellBookService(scene, action, changes).ShowSpell();
            yield break;
        }
        // A missing unit fails this pattern just as one whose death is shown does.
        if (scene.groundView.GetUnitById(action.caster) is not { deathIsShown: false } caster)
            yield break;
        SpellState state = Choose(action, changes);
        caster.Show(state);
        // A caster destroyed midway may never finish its state, so its existence is checked too;
        // otherwise the wait could go on forever.
        while (!state.done && caster.Exists())
            yield return null;
    }

    /// <summary>
    /// Only meteor and fireball have states of their own; a command with any other scenario is
    /// shown as instant.
    /// </summary>
    private static SpellState Choose(SpellAction action, CastChanges changes) =>
        GameService.CommandManager.GetByIdSilentFail(action.spell.id) switch
        {
            { scenario: CommandPlayScenario.meteor } command => new SpellStateMeteor(action, command, changes),
            { scenario: CommandPlayScenario.fireball } command => new SpellStateFireball(action, command, changes),
            Command command => new SpellStateInstant(action, command, changes),
        };
}
