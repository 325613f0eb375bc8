/*
 * Changes the running battle directly, by keys or through the public methods that the developers'
 * buttons call. Created fills a table of keys and actions, and Frame runs the action of a pressed
 * key on the active unit. Changed values pass through Change or ChangeWithBook, which refresh the
 * shown stats afterwards. Victories start a WinSequence, while KillEnemies records each death as a
 * step and has it played back.
 */
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Input;

namespace Viruzurive.BattleScene.Tools;

/// <summary>
/// Keys that change the running battle, for whoever tries out spells, walks and endings, and what the panel beside them does. Players have
/// none of it.
/// </summary>
public sealed class GameCheats : ComponentUnderProfiler
{
    private const int Plenty = 99;
    private const int MovesMore = 20;

    /// <summary>
    /// Filled in Created, because the actions use scene and a field initializer can't refer to
    /// instance members.
    /// </summary>
    private (Key Key, Action<Unit> Action)[] keys = [];

    public required SceneManager scene { get; init; }

    /// <summary>
    /// Key w lets the active unit's team win, whichever it is. Keys 8 and 9 don't undo each other,
    /// since each takes a quarter of the current health: 80 falls to 60, and 60 rises only to 75.
    /// </summary>
    protected override void Created() =>
        keys = [
            ((Key)'k', unit => scene.groundView.GetUnitById(unit)?.ShowDeath(onDone: null)),
            (Key.Escape, _ => scene.context.OnUnitPreviewClick(null)),
            (Key.C, unit => Change(unit, static unit => unit.move = 0)),
            ((Key)'o', unit => Change(unit, static unit => unit.move = Plenty)),
            ((Key)'b', static unit => SelectionManager.LookAtUnit(unit)),
            ((Key)'w', unit => new WinSequence(unit.team).Start()),
            ((Key)'`', RestoreTurn),
            ((Key)'0', unit => Change(unit, GiveElements)),
            ((Key)'1', unit => ChangeWithBook(unit, static unit => unit.fire = Plenty)),
            ((Key)'2', unit => ChangeWithBook(unit, static unit => unit.air = Plenty)),
            ((Key)'3', unit => ChangeWithBook(unit, static unit => unit.earth = Plenty)),
            ((Key)'4', unit => ChangeWithBook(unit, static unit => unit.water = Plenty)),
            ((Key)'8', unit => Change(unit, static unit => unit.hp -= unit.hp / 4)),
            ((Key)'9', unit => Change(unit, static unit => unit.hp += unit.hp / 4)),
            ((Key)'s', _ => KillEnemies()),
            (Key.A, _ => ShowAi()),
        ];

    public void Win() => new WinSequence(scene.match.team1).Start();

    /// <summary>
    /// The sequence is given the winning side, so a defeat is a victory of team2.
    /// </summary>
    public void Lose() => new WinSequence(scene.match.team2).Start();

    /// <summary>Lets the developer put any unit on any free cell. Then the turn goes on.</summary>
    public void MoveAnybody() => scene.context.OnUserEvent(new(ControlUserEvent.Type.CHEAT_MOVE_UNIT));

    /// <summary>
    /// Fills only the active unit, not the spell book, which the keys 1 to 4 change as well.
    /// Without an active unit nothing happens.
    /// </summary>
    public void GiveElements() => ForActive(GiveElements);

    /// <summary>Switches between normal play and a battle in which both sides fight on by themselves, unwatched.</summary>
    public void SwitchAutoBattle() => scene.context.autoBattleEnabled = !scene.context.autoBattleEnabled;

    protected override void Frame()
    {
        foreach ((Key key, Action<Unit> action) in keys)
            if (world.input.keys.WentDown(key) && SceneManager.Context?.activeUnit is { } unit)
                action(unit);
    }

    private void ForActive(Action<Unit> change)
    {
        if (scene.context.activeUnit is { } unit)
            Change(unit, change);
    }

    private static void GiveElements(Unit unit) => (unit.fire, unit.air, unit.earth, unit.water) = (Plenty, Plenty, Plenty, Plenty);

    private void Change(Unit unit, Action<Unit> change)
    {
        change(unit);
        scene.uiStats.Synch(unit);
    }

    /// <summary>
    /// Applies the same change to the unit and then to the spell book of team1, even if the unit
    /// fights for the other team.
    /// </summary>
    private void ChangeWithBook(Unit unit, Action<Unit> change)
    {
        Change(unit, change);
        // Without a book the unit has still got its change.
        if (scene.match.team1.spellBook is not { } book)
            return;
        change(book);
        book.ResetUsedSpells();
        scene.uiGameHud.UpdateSpellBookButton();
        scene.uiStats.Synch(book);
    }

    private void RestoreTurn(Unit unit)
    {
        ChangeWithBook(unit, GiveElements);
        // The book's used spells were reset by the call before; here it is the unit's turn. A unit
        // with speed 5 gets 5 + 20 = 25 moves.
        Change(unit, static unit =>
        {
            unit.move = unit.speed + MovesMore;
            unit.ResetUsedSpells();
        });
    }

    private void KillEnemies()
    {
        if (scene.context.control is null)
            return; // while a turn is only being announced, nobody would notice the victory
        // The living enemies are collected before the first one dies, so the loop doesn't depend
        // on what a death does to the team's list.
        foreach (Unit enemy in scene.match.team2.units.Where(static unit => unit.alive).ToArray())
        {
            Change(enemy, static unit => unit.hp = 0);
            scene.playback.Start(StepRecorder.Record(scene.match, () => scene.context.SetUnitDead(enemy)));
        }
    }

    private void ShowAi()
    {
        // The key only switches the layer on; while one is enabled, no second one is added.
        if (!AiDebugLayer.IsEnabled())
            AiDebugLayer.SetActiveInstance(scene.groundView.sceneObject.Add(new AiDebugLayer { scene = scene }));
    }
}
