/*
 * Plays a battle's lesson by hooking into the stage's input, so creating a LessonPupil is enough
 * to set it going. Whenever its queue is empty and the pause is over, TryAct looks at what the
 * lesson allows and queues mouse movements for it. Act then posts one movement per call, which
 * spreads a click or a drag over several frames. The queue, the time of the next act and the count
 * of acts are the whole state.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Status;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Lessons.InBattle;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>Does what the lessons of a battle ask for, with the mouse and at a reader's pace.</summary>
public sealed class LessonPupil
{
    private readonly Stage stage;
    private readonly Queue<InputRecord> movements = new();
    /// <summary>
    /// The earliest game time, in seconds, at which a new act may be chosen.
    /// </summary>
    private double nextAt;

    public LessonPupil(Stage stage)
    {
        this.stage = stage;
        stage.world.hooks.OnInput += Act;
    }

    /// <summary>The pause between two actions, in seconds.</summary>
    public float secondsToRead { get; set; } = 1.5f;

    public int acts { get; private set; }

    /// <summary>The number of actions after which the pupil stops.</summary>
    public int mostActs { get; set; } = int.MaxValue;

    private void Act()
    {
        // Queued movements go first, even after the last permitted act, so a press is never left
        // without its release. Each one moves the pause along, which therefore counts from the end
        // of the gesture.
        if (movements.TryDequeue(out InputRecord movement))
        {
            stage.machine.input.Post(movement);
            nextAt = stage.world.time.realNow + secondsToRead;
            return;
        }
        if (stage.world.time.realNow < nextAt || acts >= mostActs || SceneManager.Get is not { } scene)
            return;
        // A failed try costs neither an act nor a pause, so the next input call looks again.
        if (!TryAct(scene))
            return;
        acts++;
        nextAt = stage.world.time.realNow + secondsToRead;
    }

    private bool TryAct(SceneManager scene)
    {
        // Speeches and popups come before the battle itself, since they have to be clicked away
        // first. Below them, acts are only chosen while the lesson's own control waits for the
        // player.
        if (scene.uiManager.ScenarioSpeechView is { canvasGroup.interactable: true } talk)
            return Click(talk.input.sceneObject.rectangle.worldMiddle);
        if (stage.world.scenes.Find<BigTutorPopup>() is { background.blocksPointer: true, state: State.Opened })
            return Click(stage.world.view.size / 2);
        AvailableActionsHelper allowed = GameService.AvailableActionsHelper;
        if (scene.context.control is not ControlPlayerOverride { state: ControlPlayer.State.WAIT } control)
            return false;
        // The unit's own cell is put before the path, because the drag has to start on the unit.
        if (!allowed.IsDisabled(AvailableActionsHelper.Action.CELL_TAP) && control.allowedMovePath is { } path)
            return Drag([scene.context.activeUnit!.pos, .. path]);
        if (!allowed.IsDisabled(AvailableActionsHelper.Action.NEXT_TURN))
            return Click(scene.uiGameHud.turnEndButton.sceneObject.rectangle.worldMiddle);
        // Only the first allowed spell is used; if the active unit doesn't have it, there is
        // nothing to do yet.
        if (allowed.spells.Count == 0 || scene.context.activeUnit!.GetSpellById(allowed.spells[0]) is not { } spell)
            return false;
        Vector2 button = scene.uiGameHud.playerTeam.GetSpellView(spell)!.input.sceneObject.rectangle.worldMiddle;
        if (!allowed.IsDisabled(AvailableActionsHelper.Action.SPELL_TAP))
            return Click(button);
        // When tapping the spell is disabled, the pointer rests on its button instead. The 90
        // equal movements take 90 input calls, and the last one moves the pointer 200 away so that
        // the button is left again.
        for (int frame = 0; frame < 90; frame++)
            movements.Enqueue(InputRecord.Move(button));
        movements.Enqueue(InputRecord.Move(button + new Vector2(0, 200)));
        return true;

        bool Drag(IntVector2[] cells)
        {
            Camera eye = scene.gameCamera.sceneCamera;
            Vector2[] places =
            [
                .. cells
                    .Select(cell => scene.groundView.GetCellView(cell)!.tokenRoot.transform.position)
                    .Select(at => eye.WorldToScreen(new(at.X, at.Y))),
            ];
            movements.Enqueue(InputRecord.Move(places[0]));
            movements.Enqueue(InputRecord.Press(places[0]));
            // Eight small moves lead from cell to cell, so the pointer passes over the whole path
            // instead of jumping. Three cells give 1 move, 1 press, 2 * 8 moves and 1 release, 19
            // records in all.
            for (int i = 1; i < places.Length; i++)
            for (int part = 1; part <= 8; part++)
                movements.Enqueue(InputRecord.Move(Vector2.Lerp(places[i - 1], places[i], part / 8f)));
            movements.Enqueue(InputRecord.Release(places[^1]));
            return true;
        }
    }

    /// <summary>
    /// Only queues the click; Act posts its three records in separate calls. The result is always
    /// true, so that TryAct can return it directly.
    /// </summary>
    private bool Click(Vector2 at)
    {
        movements.Enqueue(InputRecord.Move(at));
        movements.Enqueue(InputRecord.Press(at));
        movements.Enqueue(InputRecord.Release(at));
        return true;
    }
}
