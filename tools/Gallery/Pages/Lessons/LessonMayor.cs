/*
 * Performs one act per call of Act, chosen from what is visible at that moment, so the caller must
 * let the game run between calls. TryAct goes through the possible acts in a fixed order and
 * reports whether one was found. The count of idle acts is the only progress remembered; when it
 * grows too large, GoOn clicks the way to another part of the game. Clicks, drags and keys go
 * through the stage as a player's would, while Win changes the battle directly.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.PlayerView.Hints;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>
/// Plays the first lessons in town and on the map without knowing them: he clicks what is bright, reads what is said, and otherwise tries
/// the buttons of the open window. His battles are won at once, but not without wounds.
/// </summary>
public sealed class LessonMayor(Stage stage)
{
    private const float Edge = 90;
    private const int Wounds = 20;
    private const int MostIdleActs = 8;

    /// <summary>
    /// The fixed seed gives the same row of numbers in each run, so a page's path can be repeated.
    /// </summary>
    private readonly Random random = new(11);
    private int idle;

    public void Act()
    {
        if (stage.world.scenes.Find<GameRunner>() is not { isLoading: false } runner)
            return;
        // A successful act resets the count. The ninth idle act in a row exceeds the limit of 8,
        // starts the count again and moves on. Calls during loading return earlier and don't
        // count.
        idle = TryAct(runner.currentRegime) ? 0 : idle + 1;
        if (idle <= MostIdleActs)
            return;
        idle = 0;
        GoOn(runner.currentRegime);
    }

    /// <returns>Whether there was something to do. There isn't while no lesson asks for anything.</returns>
    private bool TryAct(GameRegime regime)
    {
        // The order decides. The pattern covers both no window and a TutorialMessage, so in battle
        // Win comes before bright spots unless some other window is on top. Specific windows must
        // precede the general TryButtonOf, which would otherwise take them.
        if (regime == GameRegime.Battle && TopWindow is null or TutorialMessage)
            Win();
        else if (FindWhatIsBright() is { } bright)
            stage.Click(bright);
        else if (Seen<TextWithImageTutorialPopup>() is { } words)
            stage.Click(words.workingArea.worldMiddle);
        else if (Seen<WarmodeWorldView>() is { } world)
            SetOut(world);
        else if (TopWindow is AttackView attack)
            Attack(attack);
        else if (TopWindow is HealingActionView healers)
            Heal(healers);
        else if (TopWindow is { } window)
            TryButtonOf(window);
        else if (Seen<SpeedUpButton>() is { } hurry)
            stage.Click(hurry.sceneObject.rectangle.worldMiddle);
        else if (Seen<TutorialTipPopup>() is not null && regime == GameRegime.Warmode)
            AttackNeighbour();
        else
            return false;
        return true;
    }

    /// <summary>
    /// Picks the opened, visible widget with the highest sibling index, leaving out remarks and the
    /// MetagameView. If that is a TutorialHighlight the result is null and not the window beneath
    /// it, so nobody presses buttons under a highlight.
    /// </summary>
    private Widget? TopWindow =>
        stage
            .world.scenes.FindAll<Widget>()
            .Where(widget => widget is { state: State.Opened, isRemark: false } and not MetagameView && IsSeen(widget))
            .MaxBy(static widget => widget.transform.siblingIndex)
            is { } top
                and not TutorialHighlight
            ? top
            : null;

    private static bool IsSeen(Component one) => one.sceneObject.activeInHierarchy && !CanvasGroup.Hides(one.transform);

    /// <summary>
    /// A widget must also be opened, as one that is still opening or closing can already be
    /// visible. Other components only need to be visible.
    /// </summary>
    private T? Seen<T>()
        where T : Component =>
        stage.world.scenes.FindAll<T>().FirstOrDefault(one => IsSeen(one) && one is not Widget { state: not State.Opened });

    /// <summary>
    /// A backlight without an invitation has nothing to click, so the first one with a place
    /// counts; null means there is none.
    /// </summary>
    private Vector2? FindWhatIsBright() =>
        stage.world.scenes.FindAll<Backlight>().Select(hole => hole.invitation).FirstOrDefault(place => place is not null);

    private void SetOut(WarmodeWorldView world)
    {
        // Clicks the chapter's mentor while he is shown, and otherwise the button of the selected
        // chapter.
        SceneObject asked = world.chapterMentors[world.selectedChapterIndex] is { sceneObject.active: true } speaker
            ? speaker.sceneObject
            : world.chapterButtons[world.selectedChapterIndex].sceneObject;
        stage.Click(asked.rectangle.worldMiddle);
    }

    private void Attack(AttackView view)
    {
        // Looks for a hero who isn't in the team yet, by comparing the names of scene objects.
        // Each act drags one hero to an empty place; when places or heroes run out, the next act
        // presses play.
        SceneObject? free = view
            .attackTeam.userHeroes.children.Select(child => child.sceneObject)
            .FirstOrDefault(hero => hero.active && view.attackTeam.attackTeam.All(place => place.sceneObject.name != hero.name));
        if (view.attackTeam.attackTeam.FirstOrDefault(place => place.empty) is { } place && free is not null)
            stage.Drag(free.rectangle.worldMiddle, place.sceneObject.rectangle.worldMiddle);
        else
            stage.Click(view.playButton.sceneObject.rectangle.worldMiddle);
    }

    private void Heal(HealingActionView healers)
    {
        // A visible button for speeding up comes first, then the first wounded hero. With neither,
        // there is nothing left to heal and Escape closes the window.
        if (Seen<SpeedUpButton>() is { } heal)
            stage.Click(heal.sceneObject.rectangle.worldMiddle);
        else if (healers.sceneObject.FindAll<DamagedHeroPanel>().FirstOrDefault() is { } wounded)
            stage.Click(wounded.sceneObject.rectangle.worldMiddle);
        else
            stage.Press(Key.Escape);
    }

    private void TryButtonOf(Widget window)
    {
        Button[] buttons = [.. window.sceneObject.FindAll<Button>()];
        // Presses a random button three times out of four and Escape otherwise, so that he also
        // gets out of windows whose buttons lead nowhere. A window without buttons always gets
        // Escape.
        if (buttons.Length > 0 && random.Next(4) > 0)
            stage.Click(buttons[random.Next(buttons.Length)].sceneObject.rectangle.worldMiddle);
        else
            stage.Press(Key.Escape);
    }

    private void AttackNeighbour()
    {
        Vector3 place = stage.world.scenes.FindWithTag("NINE_RICKS")!.transform.position;
        Vector2 at = Camera.Main(stage.world)!.WorldToScreen(new(place.X, place.Y)),
            size = stage.world.view.size,
            middle = size / 2;
        // Clicks the target only when it is well inside the view; the margin is 90, but 180 at the
        // side of high y. Otherwise he drags the map by a quarter of the view at most. In a view
        // of 1200 by 800, a target at (1500, 400) gives -900, cut to -300, so the drag goes from
        // (600, 400) to (300, 400) and later acts repeat it.
        if (at.X > Edge && at.Y > Edge && at.X < size.X - Edge && at.Y < size.Y - 2 * Edge)
            stage.Click(at);
        else
            stage.Drag(middle, middle + Vector2.Clamp(middle - at, -size / 4, size / 4));
    }

    private void GoOn(GameRegime regime)
    {
        // On the map the way leads back to the city, elsewhere to the object "Conquest". If it
        // isn't there, nothing is clicked and the idle count has to fill up again.
        SceneObject? way =
            regime == GameRegime.Warmode ? stage.world.scenes.FindWithTag("CityMarker") : stage.world.scenes.FindObject("Conquest");
        if (way is not null)
            stage.Click(way.rectangle.worldMiddle);
    }

    private void Win()
    {
        // With no enemy alive, Enter moves the end of the battle along.
        if (SceneManager.Match is { team2: var enemies } && !enemies.aliveUnits.Any())
            stage.Press(Key.Enter);
        // The battle begins only when all windows have been closed and the greeting has been read.
        else if (SceneManager.Context is { control: null })
            stage.Press(TopWindow is null ? Key.Enter : Key.Escape);
        // Goes no further before a unit has its turn, or once the win has been processed;
        // otherwise wounds and deaths would be dealt out again after the battle is over.
        if (SceneManager.Context is not { control: not null, activeUnit: not null } context || context.match.winProcessed)
            return;
        foreach (Unit unit in context.match.team1.units)
            unit.hp -= Wounds;
        // Each death is recorded as steps and handed to the playback, so that the view follows the
        // rules. The loop uses a copy in case a death changes the list.
        foreach (Unit unit in context.match.team2.units.ToArray())
        {
            unit.hp = 0;
            SceneManager.Running.playback.Start(
                StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, killer: null))
            );
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
    }
}
