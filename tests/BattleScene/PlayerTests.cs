/*
 * Plays battles through simulated mouse and key input and checks how ControlPlayer moves between
 * its states. The constructor builds one stage, which the fields share with the helpers and which
 * Dispose ends. A test waits with AwaitTurn for one of the player's heroes, often uses Reach to
 * bring about a certain state, acts by taps, drags and clicks, and then reads State, the context
 * or the choices that were taken. Way supplies free cells to walk on, so no test depends on fixed
 * coordinates of the level for its steps.
 */
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Figures;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.Tests.BattleScene;

/// <summary>Plays a battle with the mouse, as a player does.</summary>
public sealed class PlayerTests : IDisposable
{
    /// <summary>
    /// The player has the same hero three times, so a test can work with whichever of them is
    /// active and still find the MOREL spells.
    /// </summary>
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["MOREL", "MOREL", "MOREL"],
        enemy = ["VILLAGE_GUARD", "POACHER", "BONE_REAPER"],
    };

    private readonly CountingPauses injection = new();
    private readonly BattleStage battle;

    /// <summary>
    /// The test framework creates a new instance of the class for each case, so each one gets a
    /// fresh battle and changes to units or cells don't carry over.
    /// </summary>
    public PlayerTests() => battle = new(level, injection);

    private SceneContext Context => battle.Scene.context;
    private Unit Active => Context.activeUnit!;
    /// <summary>
    /// Null means that no ControlPlayer is in charge, either because somebody else has the turn or
    /// because nobody has control yet. Some tests wait for just that.
    /// </summary>
    private ControlPlayer.State? State => (Context.control as ControlPlayer)?.state;

    [Fact]
    public void A_tap_walks_one_step_and_a_drawn_way_all_its_steps()
    {
        AwaitTurn();
        Unit unit = Active;
        (int moves, IntVector2 from) = (unit.move, unit.pos);
        // Index 0 of a way is the unit's own cell, so index 1 is the first step.
        IntVector2 beside = Way(1)[1];

        battle.Tap(beside);
        Assert.Equal(ControlPlayer.State.MOVE, State);
        AwaitTurn();
        Assert.Equal(beside, unit.pos);

        List<IntVector2> way = Way(2);
        // The last cell of this way is two steps off. A tap reaches only one step, so the unit
        // must stay where it is.
        battle.Tap(way[^1]);
        battle.Run(.3f);
        Assert.Equal((ControlPlayer.State.WAIT, beside), (State, unit.pos));
        Assert.False(battle.Scene.uiManager.Notification.shortCenter.isLocked, "A step that can't be taken is passed over in silence.");
        // The handler is added to the control of this moment, after the first walk, so it hears
        // only of the drawn way. The report includes the cell from which the unit sets out.
        List<IntVector2> told = [];
        ((ControlPlayer)Context.control!).OnUnitMoved += (_, walked) => told.AddRange(walked);
        battle.Swipe([.. way]);
        AwaitTurn();
        Assert.Equal(way[^1], unit.pos);
        Assert.Equal(way, told);
        Assert.True(unit.move <= moves - 3 + 2 * 2, "Steps cost move points.");
        Assert.NotEqual(from, unit.pos);
    }

    /// <summary>On a slow computer the player goes on before he has seen anybody walk, and doesn't mean to stop him.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 3)] // whoever presses during the picture of the first step hasn't seen it yet
    [InlineData(4, 1)]
    public void Only_a_press_at_a_walk_that_is_seen_stops_it(int pictures, int steps)
    {
        AwaitTurn();
        Unit unit = Active;
        List<IntVector2> way = Way(3);
        battle.Drag([.. way.Select(battle.Place)]);
        // One picture lasts 0.1 seconds. After 0 or 1 of them the press comes too early to count
        // and all 3 steps are taken; after 4 it stops the walk at the first cell.
        battle.Run(pictures * .1f);
        // The press lands outside the field, so it can stop the walk but can't give a new order
        // for another cell.
        battle.Drag(BesideField());
        AwaitTurn();
        Assert.Equal(way[steps], unit.pos);
    }

    [Fact]
    public void A_zone_over_a_rock_is_not_cast()
    {
        AwaitTurn();
        Unit unit = Active;
        foreach (Unit ally in unit.team.units)
            ally.hp /= 2;
        List<Choice> choices = Choices();
        Reach(ControlPlayer.State.SPELL_ZONE);
        battle.Run(1);
        Spell spell = Context.activeSpell!;
        Zone zone = (Zone)spell.inputRule;
        // The place of a zone is the corner of its block of three by three cells, and an offset of
        // (1, -1) leads to the middle. For a corner at (4, 6) the drag takes hold at (5, 5).
        IntVector2 corner = Context.activeTargetPos,
            inside = corner + new IntVector2(1, -1);
        (IntVector2 moved, GroundCell rock) = (
            from pos in corner.GetNeighbours()
            where zone.IsPossibleZonePos(unit, spell, pos)
            from cell in zone.GetZoneCellsInPos(battle.Scene.match.ground, pos)
            where cell.unit is null && !zone.IsInsideZone(corner, cell.pos)
            select (pos, cell)
        ).First();
        // The chosen cell is free and belongs to the new place but not to the present one.
        // Blocking it therefore spoils only the place to which the zone is about to be dragged.
        rock.blockerPassable = GroundCell.Blocker.BLOCKED;
        battle.Swipe(inside, inside + (moved - corner));
        // The zone may still be moved there. Only the accept button refuses, which leaves the
        // state as it was and no choice taken.
        Assert.Equal(moved, Context.activeTargetPos);
        ClickOn(battle.Scene.uiManager.Notification.zoneChoose.acceptButton);
        battle.Run(.3f);
        Assert.Equal(ControlPlayer.State.SPELL_ZONE, State);
        Assert.Empty(choices);
    }

    /// <summary>Friends are in reach, but rocks block every place for the zone.</summary>
    [Fact]
    public void A_zone_that_fits_nowhere_has_no_target()
    {
        AwaitTurn();
        foreach (Unit ally in Active.team.units)
            ally.hp /= 2;
        // Only free cells turn into rocks. Those under the fighters stay as they are, so there are
        // still friends to reach but no place where the whole zone fits.
        foreach (GroundCell cell in battle.Scene.match.ground.cells)
            if (cell.unit is null && cell.IsInsidePassableArea())
                cell.blockerPassable = GroundCell.Blocker.BLOCKED;
        Reach(ControlPlayer.State.SPELL_ZONE);
        battle.Run(.3f);
        Assert.Equal(
            (ControlPlayer.State.WAIT, Localization.Loc("ui/notify_not_target")),
            (State, battle.Scene.uiManager.Notification.shortCenter.text.text)
        );
    }

    /// <summary>However early a spell is clicked, it waits for its target only where its targets are marked.</summary>
    [Theory]
    [InlineData(ControlPlayer.State.MOVE, 3, .4f)]
    [InlineData(ControlPlayer.State.SPELL, 8, .5f)]
    public void No_spell_is_armed_unseen(ControlPlayer.State before, int clicks, float secondsBetween)
    {
        AwaitTurn();
        battle.Run(3);
        Unit unit = Active;
        Spell soup = unit.GetSpellById("MOREL_SOUP")!;
        // Gathers the different outcomes over all clicks. After a walk only one may occur, whereas
        // during a cast the early and late clicks have to show both, which proves that the delays
        // cover the whole cast.
        HashSet<ControlPlayer.State?> found = [];
        for (int click = 0; click < clicks; click++)
        {
            unit.move = unit.fire = unit.air = unit.earth = unit.water = 9;
            if (before == ControlPlayer.State.MOVE)
                battle.Tap(unit.pos.GetNeighbours().First(battle.Scene.match.ground.IsUnitPassable));
            else
                Reach(before);
            // This must come after the cast that Reach has made, because that uses up the same
            // spell that is clicked next.
            unit.ResetUsedSpells();
            battle.Scene.uiStats.SynchAll();
            // The delay grows with each round. With eight clicks and 0.5 seconds it runs from 0 to
            // 3.5 seconds, and ClickOn adds its own 0.3.
            battle.Run(click * secondsBetween);
            UiGameHudSpell button = (UiGameHudSpell)battle.Scene.uiGameHud.playerTeam.GetSpellView(soup)!;
            ClickOn(button);
            battle.RunUntil(() => State is ControlPlayer.State.WAIT or ControlPlayer.State.SPELL_TARGET);
            battle.Run(1);
            bool isArmed = State == ControlPlayer.State.SPELL_TARGET;
            // The state, the marks on the targets and the look of the button have to agree in both
            // outcomes.
            Assert.Equal(isArmed, battle.Stage.world.scenes.Find<UnitTargetSelectorView>() is not null);
            Assert.Equal(isArmed, button.state == HudSpellState.CHOSEN);
            found.Add(State);
            ((ControlPlayer)Context.control!).OnStartWait();
            battle.Run(.5f);
        }
        // What is chosen during a walk waits for its end.
        Assert.Equal(before == ControlPlayer.State.MOVE ? 1 : 2, found.Count);
    }

    /// <summary>
    /// When a turn ends, everything that the player's last action has put on the screen must disappear, and the next turn must begin.
    /// </summary>
    [Theory]
    [InlineData(ControlPlayer.State.WAIT)]
    [InlineData(ControlPlayer.State.MOVE)]
    [InlineData(ControlPlayer.State.SPELL)]
    [InlineData(ControlPlayer.State.SPELL_TARGET)]
    [InlineData(ControlPlayer.State.SPELL_ZONE)]
    [InlineData(ControlPlayer.State.DEATH_SEQUENCE)]
    [InlineData(ControlPlayer.State.ACTION_COROUTINE)]
    [InlineData(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL)]
    public void The_turn_may_end_in_any_state(ControlPlayer.State state)
    {
        AwaitTurn();
        Reach(state);
        // Makes sure that the case really is in its state, since a Reach that failed silently
        // would turn it into another test of WAIT.
        Assert.Equal(state, State);
        // The old control is remembered because the number of the turn alone doesn't show that a
        // new control has taken over.
        Control? left = Context.control;
        int turn = Context.turn;

        battle.Scene.uiGameHud.TurnEndInstant();
        battle.RunUntil(() => Context.turn > turn && Context.control is not null && Context.control != left);
        AwaitTurn();

        Assert.Equal(0, battle.Scene.uiManager.Notification.zoneChoose.Get<CanvasGroup>().alpha);
        Assert.False(battle.Scene.uiGameHud.stopCover.sceneObject.active);
        Assert.True(battle.Scene.uiGameHud.InputEnabled);
        // The way starts from the unit that is active now, not from the one whose turn was ended.
        // The tap proves that input is accepted again.
        battle.Tap(Way(1)[1]);
        Assert.Equal(ControlPlayer.State.MOVE, State);
    }

    /// <summary>The turn ends a frame after the death that ends it. A click in that frame must not cast.</summary>
    [Theory]
    [InlineData(true, ControlPlayer.State.SPELL_TARGET)]
    [InlineData(true, ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL)]
    [InlineData(false, ControlPlayer.State.SPELL_ZONE)]
    [InlineData(false, ControlPlayer.State.ACTION_COROUTINE)]
    public void After_ones_own_death_or_the_last_enemys_nobody_acts(bool isOwn, ControlPlayer.State tried)
    {
        AwaitTurn();
        // The values are written directly, so no death or victory is played and the turn is still
        // open, as it is in the frame in question.
        if (isOwn)
            Active.hp = 0;
        else
            Context.winner = Active.team;
        // No time is run between the attempt and the check, so the refusal must come at once and
        // not from the end of the turn.
        Reach(tried);
        Assert.Equal(ControlPlayer.State.WAIT, State);
    }

    [Fact]
    public void The_first_click_on_a_spell_only_ends_the_look_at_an_enemy()
    {
        AwaitTurn();
        battle.Run(3);
        Unit unit = Active;
        // With enough of each element the price can't be the reason why the first click arms
        // nothing.
        unit.fire = unit.air = unit.earth = unit.water = 9;
        Context.OnUnitPreviewClick(battle.Scene.match.team2.units[0]);
        ClickOn(Button("MOREL_SOUP"));
        battle.Run(.2f);
        Assert.Equal((false, ControlPlayer.State.WAIT), (battle.Scene.uiGameHud.IsPreview(), State));
        ClickOn(Button("MOREL_SOUP"));
        battle.Run(.2f);
        Assert.Equal(ControlPlayer.State.SPELL_TARGET, State);
    }

    /// <summary>The enemy's head covers a cell that is no target, yet a click on it must hit the enemy.</summary>
    [Fact]
    public void A_spell_hits_whose_figure_is_clicked()
    {
        AwaitTurn();
        // The figure clicked here is an ally's, because MOREL_SOUP is cast on the hero's own side.
        Unit ally = Active.team.units.First(unit => unit != Active);
        List<Choice> choices = Choices();
        Reach(ControlPlayer.State.SPELL_TARGET);
        battle.Run(1);
        Vector2 head = battle.Scene.groundView.GetUnitById(ally)!.animator.shown.GetBone(Bone.Head);
        Vector2 place = battle.Scene.cameras.main.WorldToScreen(head);
        // Guards the precondition: if the head lay over a target's cell, the click would succeed
        // by its cell alone and prove nothing about figures.
        Assert.DoesNotContain(Context.control!.targets, target => target.pos == GroundClickTrigger.WorldToCell(head));
        battle.Drag(place);
        battle.Run(.1f);
        // The chance is cleared before the comparison, so that only the spell and its target have
        // to match.
        Assert.Equal(new Choice.Cast("MOREL_SOUP", ally.pos), Assert.Single(choices) with { chance = null });
    }

    [Theory]
    [InlineData(ControlPlayer.State.SPELL_TARGET)]
    [InlineData(ControlPlayer.State.SPELL_ZONE)]
    [InlineData(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL)]
    public void The_back_key_takes_an_aim_back_and_then_opens_the_pause(ControlPlayer.State aim)
    {
        AwaitTurn();
        Reach(aim);
        Assert.Equal(aim, State);
        battle.Stage.Press(Key.Escape);
        // The wait gives a pause that was wrongly opened time to be counted before the check for
        // 0.
        battle.Run(1.2f);
        Assert.Equal(ControlPlayer.State.WAIT, State);
        Assert.Equal(0, injection.pauses);
        battle.Stage.Press(Key.Escape);
        Assert.Equal(1, injection.pauses);
    }

    /// <summary>The key that ends somebody's line goes down first, and would open the pause as it comes up.</summary>
    [Fact]
    public void The_back_key_that_answers_a_speaker_opens_no_pause()
    {
        AwaitTurn();
        battle.Run(3);
        ScenarioSpeechView view = battle.Scene.uiManager.ScenarioSpeechView;
        view.Show(new() { id = "toll", dialog = [new() { heroId = "wren", locId = "FORD_TOLL_1" }] }, onDone: null, before: null);
        battle.Run(2);
        battle.Stage.Press(Key.Escape);
        battle.Run(1);
        // The one press has ended the speech, and neither its going down nor its coming up was
        // counted as a pause.
        Assert.Equal((false, 0), (view.isBusy, injection.pauses));
        battle.Stage.Press(Key.Escape);
        Assert.Equal(1, injection.pauses);
    }

    [Theory]
    [InlineData("MOREL_SOUP", ControlPlayer.State.SPELL_TARGET)]
    [InlineData("MOREL_RING", ControlPlayer.State.SPELL_ZONE)]
    public void A_spell_that_is_chosen_again_keeps_its_aim(string spell, ControlPlayer.State aim)
    {
        AwaitTurn();
        battle.Run(3);
        Unit unit = Active;
        unit.fire = unit.air = unit.earth = unit.water = 20;
        battle.Scene.uiStats.SynchAll();
        HudSpellButton button = (HudSpellButton)battle.Scene.uiGameHud.playerTeam.GetSpellView(unit.GetSpellById(spell)!)!;
        // The second round clicks the button of a spell that is already armed. That must not
        // switch it off, unlike a second click during a cast.
        for (int i = 0; i < 2; i++)
        {
            ClickOn(button);
            battle.Run(.5f);
            Assert.Equal(aim, State);
        }
    }

    /// <summary>Whoever has decided on two spells presses the second while the first is still being shown.</summary>
    [Theory]
    [InlineData(1, ControlPlayer.State.SPELL_ZONE)]
    [InlineData(2, ControlPlayer.State.WAIT)] // he has changed his mind
    public void A_spell_that_is_chosen_during_a_cast_follows_it(int clicks, ControlPlayer.State expected)
    {
        AwaitTurn();
        battle.Run(1);
        Unit unit = Active;
        // This casts MOREL_SOUP on the hero himself, and the clicks then have to fall within the
        // time in which the cast is shown.
        Reach(ControlPlayer.State.SPELL);
        Assert.Equal(ControlPlayer.State.SPELL, State);
        for (int i = 0; i < clicks; i++)
        {
            // Together with the 0.3 seconds in ClickOn the clicks lie 0.4 seconds apart. The check
            // after the loop confirms that the cast was still going on for the last one.
            battle.Run(.1f);
            ClickOn(Button("MOREL_RING"));
        }
        Assert.Equal(ControlPlayer.State.SPELL, State);
        battle.RunUntil(() => State != ControlPlayer.State.SPELL);
        battle.Run(.5f);
        // The unit is compared too, because WAIT in the turn of another hero would look the same.
        Assert.Equal((unit, expected), (Active, State));
    }

    /// <summary>It counts at once, also when the mouse was pressed just before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_click_of_a_turn_counts(bool isPressedBefore)
    {
        AwaitTurn();
        // Wounded heroes regain hit points when their turn begins, and these gains are the flying
        // numbers for which the test waits.
        WoundAll();
        PassOn();
        UiGameHud hud = battle.Scene.uiGameHud;
        // The numbers must first have appeared. Waiting only for a count of 0 would already
        // succeed before the first of them is shown.
        battle.RunUntil(() => Active.team == battle.Scene.match.team1 && hud.CountAnimatedOnjects() > 0);
        // For an early press the wait stops as soon as the numbers are gone, while there is no
        // control yet. Otherwise it goes on until the player has control.
        battle.RunUntil(() => hud.CountAnimatedOnjects() == 0 && (isPressedBefore || State is not null));
        Assert.Equal(isPressedBefore, State is null);
        Vector2 beside = battle.Place(Way(1)[1]);
        // Press and release are posted apart, so that in the early case the button goes down
        // before the player has control and comes up after.
        battle.Post(InputRecord.Move(beside), InputRecord.Press(beside));
        battle.RunUntil(() => State is not null);
        battle.Post(InputRecord.Release(beside));
        Assert.Equal(ControlPlayer.State.MOVE, State);
    }

    /// <summary>Whoever still means the turn before can't end this one before he has seen it.</summary>
    [Fact]
    public void A_turn_begins_when_its_gains_have_been_seen()
    {
        AwaitTurn();
        WoundAll();
        PassOn();
        battle.RunUntil(() => Active.team == battle.Scene.match.team1 && battle.Scene.uiGameHud.CountAnimatedOnjects() > 0);
        // Stops at the first moment that input is enabled, when no number may still be under way.
        battle.RunUntil(() => battle.Scene.uiGameHud.InputEnabled);
        Assert.Equal(0, battle.Scene.uiGameHud.CountAnimatedOnjects());
    }

    /// <summary>The last step is taken, the player looks at the end button already, and luck gives all steps back.</summary>
    [Fact]
    public void A_second_wind_is_told_until_it_is_used()
    {
        AwaitTurn();
        TurnReminder reminder = battle.Scene.uiGameHud.turnReminder;
        Unit unit = Active;
        // Each round leaves one move point, so every step is the last one, and the high modifier
        // favours luck. The loop ends once luck has given the steps back, and until then the slip
        // must stay hidden.
        while (!unit.luckRefilled)
        {
            Assert.False(reminder.slip.active);
            (unit.move, unit.lastRefillModifier) = (1, 100); // unless the token gives a step
            battle.Tap(Way(1)[1]);
            AwaitTurn();
        }
        // The reminder appears only after the player has hesitated for a while, so nine seconds
        // pass without input.
        battle.Run(9);
        Assert.True(reminder.slip.active);
        battle.Tap(Way(1)[1]);
        AwaitTurn();
        battle.Run(.1f);
        Assert.False(reminder.slip.active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_who_has_somewhere_to_go_is_told_to_walk_on(bool isClosedIn)
    {
        AwaitTurn();
        Unit unit = Active;
        (unit.move, unit.luckRefilled) = (unit.speed, true);
        // Neighbours beyond the edge of the field have no cell and are skipped. They offer no way
        // out anyway.
        if (isClosedIn)
            foreach (IntVector2 beside in unit.pos.GetNeighbours())
                battle.Scene.match.ground.GetCell(beside)?.blockerPassable = GroundCell.Blocker.BLOCKED;
        // All move points are there and the refill is marked as used in both cases, so only the
        // free cells around the hero decide.
        Assert.Equal(!isClosedIn, ((ControlPlayer)Context.control!).hasSecondWind);
    }

    /// <summary>A spell is armed, and the player does something that leads to nothing: it stays armed, and looks so.</summary>
    [Theory]
    [InlineData("a spell that reaches nobody")]
    [InlineData("a spell that is too dear")]
    [InlineData("a look at somebody else")]
    public void What_stays_armed_stays_marked(string tried)
    {
        AwaitTurn();
        battle.Run(3);
        Unit unit = Active;
        Reach(ControlPlayer.State.SPELL_TARGET);
        battle.Run(.5f);
        int marks = CountMarks();
        // Without any marks at the start the comparison at the end would hold for an empty field
        // as well.
        Assert.True(marks > 0);
        if (tried == "a look at somebody else")
            Context.OnUnitPreviewClick(battle.Scene.match.team2.units[0]);
        else
        {
            // Reach has filled all elements, so the spell is affordable unless they are emptied
            // here. In the other case it fails for want of a target.
            if (tried == "a spell that is too dear")
                unit.air = unit.earth = 0;
            ClickOn(Button("MOREL_PUFFBALL"));
        }
        battle.Run(.5f);
        Assert.Equal((ControlPlayer.State.SPELL_TARGET, "MOREL_SOUP", marks), (State, Context.activeSpell?.id, CountMarks()));
    }

    /// <summary>
    /// Only the hero's own spells can be exchanged for each other while he aims. What is chosen during a cast comes after it.
    /// </summary>
    [Theory]
    [InlineData(ControlPlayer.State.SPELL_TARGET, "MOREL_RING", "MOREL_RING")]
    [InlineData(ControlPlayer.State.SPELL_TARGET, "BOOK_TAILWIND", "MOREL_SOUP")]
    [InlineData(ControlPlayer.State.SPELL_ZONE, "MOREL_SOUP", "MOREL_RING")]
    [InlineData(ControlPlayer.State.SPELL_ZONE, "BOOK_TAILWIND", "MOREL_RING")]
    [InlineData(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL, "MOREL_SOUP", "BOOK_TAILWIND")]
    [InlineData(ControlPlayer.State.SPELL, "BOOK_TAILWIND", "BOOK_TAILWIND")]
    public void Whoever_aims_may_choose_another_spell_but_not_while_he_places_a_zone(ControlPlayer.State aim, string next, string expected)
    {
        AwaitTurn();
        battle.Run(3);
        Reach(aim);
        battle.Run(.5f);
        // Spells from the book have no button among the hero's own, so Reach asks the context for
        // them. Of the names used here only BOOK_TAILWIND starts with BOOK, and that is the spell
        // this state stands for.
        if (next.StartsWith("BOOK", StringComparison.Ordinal))
            Reach(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL);
        else
            ClickOn(Button(next));
        // Matters only for the case that begins with a cast. In the others this holds at once.
        battle.RunUntil(() => State != ControlPlayer.State.SPELL);
        battle.Run(.5f);
        // For example, BOOK_TAILWIND chosen while MOREL_SOUP is aimed changes nothing, so
        // MOREL_SOUP is still waiting.
        Assert.Equal(expected, ((ControlPlayer)Context.control!).waiting?.id);
        Assert.Equal(expected == "MOREL_RING" ? 1 : 0, battle.Scene.uiManager.Notification.zoneChoose.Get<CanvasGroup>().alpha);
    }

    [Fact]
    public void A_spell_that_is_chosen_during_a_walk_comes_after_it()
    {
        AwaitTurn();
        battle.Run(1);
        Unit unit = Active;
        unit.fire = unit.air = unit.earth = unit.water = 9;
        List<IntVector2> way = Way(3);
        battle.Swipe([.. way]);
        Assert.Equal(ControlPlayer.State.MOVE, State);
        // Clicks directly and not through ClickOn, which would first let 0.3 seconds of the walk
        // go by.
        battle.Stage.Click(Button("MOREL_SOUP").sceneObject.rectangle.worldMiddle);
        battle.RunUntil(() => State == ControlPlayer.State.SPELL_TARGET, mostSeconds: 15);
        // The armed spell must not have cut the walk short: the unit stands on the last cell of
        // the way.
        Assert.Equal(way[^1], unit.pos);
    }

    /// <summary>Other buttons of the mouse choose nothing, and neither does a finger that zooms together with a second one.</summary>
    [Theory]
    [InlineData(Pointer.Right, ControlPlayer.State.WAIT)]
    [InlineData(0, ControlPlayer.State.SPELL_TARGET)]
    public void Only_a_click_casts(int pointer, ControlPlayer.State expected)
    {
        AwaitTurn();
        battle.Run(1);
        List<Choice> choices = Choices();
        IntVector2 from = Active.pos;
        Vector2 own = battle.Place(from),
            beside = battle.Place(Way(1)[1]);
        Reach(ControlPlayer.State.SPELL_TARGET);
        battle.Run(.5f);
        // The hero's own cell is a valid target for the soup, so an ordinary click here would
        // cast. The right button takes the aim back instead, and two fingers leave it.
        Touch(own);
        Assert.Equal(expected, State);
        ((ControlPlayer)Context.control!).OnStartWait();
        // With no spell armed, an ordinary click on this cell would walk. Neither a cast nor a
        // step may have resulted from the two touches.
        Touch(beside);
        Assert.Equal((0, from), (choices.Count, Active.pos));

        void Touch(Vector2 place)
        {
            battle.Post(InputRecord.Press(place, pointer));
            // Pointer 0 gets a second finger 200 pixels to its right, and both are down together
            // for 0.2 seconds. The right button is pressed alone.
            if (pointer == 0)
                battle.Post(InputRecord.Press(place + new Vector2(200, 0), 1));
            battle.Run(.2f);
            battle.Post(InputRecord.Release(place, pointer));
            if (pointer == 0)
                battle.Post(InputRecord.Release(place + new Vector2(200, 0), 1));
            battle.Run(.3f);
        }
    }

    [Theory]
    [InlineData(ControlPlayer.State.WAIT, true)]
    [InlineData(ControlPlayer.State.WAIT, false, true)]
    [InlineData(ControlPlayer.State.MOVE, false)]
    [InlineData(ControlPlayer.State.SPELL, false)]
    [InlineData(ControlPlayer.State.SPELL_TARGET, true)]
    [InlineData(ControlPlayer.State.SPELL_ZONE, true)]
    [InlineData(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL, true)]
    public void The_end_button_does_nothing_while_something_is_shown(ControlPlayer.State state, bool ends, bool cameraMoves = false)
    {
        AwaitTurn();
        battle.Run(1);
        Unit unit = Active;
        Reach(state);
        // A gliding camera counts as something being shown. The other cases wait for it to rest,
        // so that only their state decides.
        if (cameraMoves)
            battle.Scene.gameCamera.LookAtCell(new(0, 0), onDone: null);
        else
            battle.RunUntil(() => !battle.Scene.gameCamera.isGliding);
        // Clicks without the wait in ClickOn, during which a walk or a cast could move on.
        battle.Drag(battle.Scene.uiGameHud.turnEndButton.sceneObject.rectangle.worldMiddle);
        battle.Run(6);
        Assert.Equal(ends, Active != unit);
    }

    [Fact]
    public void The_turn_passes_although_a_number_never_lands()
    {
        AwaitTurn();
        int turn = Context.turn;
        // An object that nobody removes stands for a flying number that never arrives. The end of
        // the turn waits for this root to become empty.
        _ = new SceneObject("lost", battle.Scene.uiGameHud.GetConsumptionAnimationsRoot().transform);
        battle.Scene.uiGameHud.TurnEndInstant();
        battle.RunUntil(() => Context.turn > turn, mostSeconds: 40);
        // Giving up the wait must be logged exactly once. Taking the entry here also accounts for
        // the expected error.
        Assert.Contains("the battle no longer waits", Assert.Single(LoggedErrors.Take()), StringComparison.Ordinal);
    }

    [Fact]
    public void A_quick_finger_misses_no_cell()
    {
        AwaitTurn();
        Unit unit = Active;
        Ground ground = battle.Scene.match.ground;
        // Looks for a direction in which two cells in a row are free, so that exactly one cell
        // lies between the start and the end.
        IntVector2 from = unit.pos,
            step = from.GetNeighbours()
                .Select(next => next - from)
                .First(step => ground.IsUnitPassable(from + step) && ground.IsUnitPassable(from + step + step));
        IntVector2 to = from + step + step;

        battle.Post(InputRecord.Move(battle.Place(from)), InputRecord.Press(battle.Place(from)));
        // The pointer jumps over the middle cell, for which no event is posted. The way has to be
        // completed from the two ends, or the unit would not arrive.
        battle.Post(InputRecord.Move(battle.Place(to)), InputRecord.Release(battle.Place(to)));
        battle.Run(.1f);
        AwaitTurn();
        Assert.Equal(to, unit.pos);
    }

    [Fact]
    public void Whoever_takes_a_hero_by_the_head_leads_him()
    {
        AwaitTurn();
        battle.Run(1);
        Unit unit = Active;
        List<IntVector2> way = Way(2);
        Vector2 head = battle.Scene.groundView.GetUnitById(unit)!.animator.shown.GetPoint(Bone.Head, new(0, 12));
        // Guards the precondition: the point on the head must lie over another cell, so that the
        // hero can only be taken by his figure.
        Assert.NotEqual(unit.pos, GroundClickTrigger.WorldToCell(head));
        battle.Drag(battle.Scene.cameras.main.WorldToScreen(head), battle.Place(way[1]), battle.Place(way[2]));
        battle.Run(.1f);
        AwaitTurn();
        Assert.Equal(way[2], unit.pos);
    }

    /// <summary>Otherwise a held button shows the hero's card, which covers the field.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lesson_lets_beginners_think_before_they_draw_its_way(bool isLesson)
    {
        AwaitTurn();
        Unit unit = Active;
        List<IntVector2> way = Way(2);
        // Naming the cells of a way is what makes this a lesson.
        if (isLesson)
            GameService.AvailableActionsHelper.cellPositions = [.. way];
        battle.Post(InputRecord.Move(battle.Place(way[0])), InputRecord.Press(battle.Place(way[0])));
        // Holding for a second opens the card in an ordinary battle, and the movement that follows
        // then leads nobody.
        battle.Run(1);
        foreach (IntVector2 cell in way)
            battle.Post(InputRecord.Move(battle.Place(cell)));
        battle.Post(InputRecord.Release(battle.Place(way[2])));
        battle.Run(.1f);
        AwaitTurn();
        Assert.Equal(isLesson ? way[2] : way[0], unit.pos);
    }

    [Fact]
    public void Whoever_has_read_a_fighters_card_leaves_no_mark_on_his_cell()
    {
        AwaitTurn();
        battle.Run(1);
        Unit enemy = battle.Scene.match.team2.units[0];
        // Holding the button over the enemy opens his card while the pointer is on his cell. The
        // pointer then leaves, and the cell must notice it.
        battle.Stage.Hold(battle.Place(enemy.pos), 1);
        battle.Stage.Move(Vector2.Zero);
        battle.Run(.1f);
        Assert.False(battle.Scene.groundView.GetCellView(enemy.pos)!.art._mouseOver.isShown);
    }

    /// <summary>A held button tells about its spell, unless a lesson wants the spell itself. A slow hand still means what is asked of it.</summary>
    [Theory]
    [InlineData(true, ControlPlayer.State.SPELL_TARGET)]
    [InlineData(false, ControlPlayer.State.WAIT)]
    public void A_lesson_takes_a_slow_press_of_its_spell(bool isLesson, ControlPlayer.State expected)
    {
        AwaitTurn();
        Active.fire = Active.air = Active.earth = Active.water = 9;
        // Everything is forbidden except tapping a spell, which is how this lesson asks for it.
        if (isLesson)
            GameService.AvailableActionsHelper.DisableAll().EnableAction(AvailableActionsHelper.Action.SPELL_TAP);
        battle.Run(1);
        battle.Stage.Hold(Button("MOREL_SOUP").sceneObject.rectangle.worldMiddle, 1);
        battle.Run(.1f);
        Assert.Equal(expected, State);
    }

    /// <summary>A drag that ends beside the field leaves the zone where it lay.</summary>
    [Fact]
    public void A_zone_is_cast_where_it_has_been_dragged()
    {
        AwaitTurn();
        Unit unit = Active;
        foreach (Unit ally in unit.team.units)
            ally.hp /= 2;
        List<Choice> choices = Choices();
        Reach(ControlPlayer.State.SPELL_ZONE);
        battle.Run(1);
        Spell spell = Context.activeSpell!;
        IntVector2 corner = Context.activeTargetPos,
            inside = corner + new IntVector2(1, -1);
        Zone zone = (Zone)spell.inputRule;
        // The new place must be allowed and all of its cells passable, since a blocked one would
        // make the accept button refuse.
        IntVector2 moved = corner
            .GetNeighbours()
            .First(pos =>
                zone.IsPossibleZonePos(unit, spell, pos)
                && zone.GetZoneCellsInPos(battle.Scene.match.ground, pos).All(cell => cell.IsPassable(true))
            );

        // The drag passes over the good place but ends outside the field, so the zone has to be
        // back at its corner.
        battle.Drag(battle.Place(inside), battle.Place(inside + (moved - corner)), BesideField());
        Assert.Equal(corner, Context.activeTargetPos);
        battle.Swipe(inside, inside + (moved - corner));
        Assert.Equal(moved, Context.activeTargetPos);
        ClickOn(battle.Scene.uiManager.Notification.zoneChoose.acceptButton);

        // Accepting starts the cast at once. Only when it is over is the choice compared with the
        // place of the second drag.
        Assert.Equal(ControlPlayer.State.SPELL, State);
        AwaitTurn();
        Assert.Equal(new Choice.Cast("MOREL_RING", moved), Assert.Single(choices) with { chance = null });
    }

    /// <summary>A click moves the middle of the spell's zone to that place, and marks everybody whom the zone then reaches.</summary>
    [Fact]
    public void A_zone_goes_to_where_one_clicks_if_it_may()
    {
        AwaitTurn();
        Unit unit = Active;
        foreach (Unit ally in unit.team.units)
            ally.hp /= 2;
        Reach(ControlPlayer.State.SPELL_ZONE);
        battle.Run(1);
        Spell spell = Context.activeSpell!;
        Zone zone = (Zone)spell.inputRule;
        // Takes the last of the places that the spell allows, and clicks the middle of the block
        // that has its corner there.
        IntVector2 there = zone.Get(unit, spell).Last().pos,
            middle = there + new IntVector2(1, -1);
        battle.Tap(middle);
        Assert.Equal(there, Context.activeTargetPos);
        Assert.Equal(
            zone.GetTargets(unit, spell, battle.Scene.match.ground.GetCell(there)!).Count,
            battle.Stage.world.scenes.FindAll<UnitTargetSelectorView>().Count()
        );

        // Finds an empty cell that no allowed zone can cover. The numbers 0 to 8 stand for the
        // nine corners from which a block would include it; 5, for example, gives an offset of
        // (-2, 1).
        GroundCell far = battle.Scene.match.ground.cells.First(cell =>
            cell.IsEmpty()
            && !Enumerable.Range(0, 9).Any(i => zone.IsPossibleZonePos(unit, spell, cell.pos + new IntVector2(-i % 3, i / 3)))
        );
        battle.Tap(far.pos);
        // A click that can't be followed leaves the zone at its last place and doesn't drop it.
        Assert.Equal(there, Context.activeTargetPos);
    }

    /// <summary>
    /// The tooltip names the real chance to dodge: luck alone, or luck with all that it has grown by since the last dodge.
    /// </summary>
    [Fact]
    public void Whoever_may_dodge_is_said_to()
    {
        AwaitTurn();
        Unit unit = Active,
            enemy = battle.Scene.match.team2.units[0];
        // The enemy is brought to a distance of 2, so that the spell has somebody to describe.
        GroundCell near = battle.Scene.match.ground.cells.First(cell => cell.IsUnitPassable() && (cell.pos - unit.pos).IsoLength() == 2);
        GameService.GameControl.MovePlayerLogic(near, enemy, pickupToken: true);
        Spell puffball = unit.GetSpellById("MOREL_PUFFBALL")!;
        (unit.air, unit.earth) = (9, 9);
        // With a luck of 10 the text would have to name 10% in the first round and 27% in the
        // second.
        foreach (int grown in (int[])[0, 17])
        {
            enemy.lastEvadeModifier = grown;
            int chance = enemy.luck + grown;
            Assert.Equal(chance, enemy.evadeChance);
            Assert.Contains($"{chance}%", SpellsLocalizationHelper.DescribeClick(unit, puffball), StringComparison.Ordinal);
        }
        // Although the enemy could dodge, the context gives 0 while no spell is armed, and also
        // after MOREL_SOUP has been chosen.
        Assert.Equal(0, Context.GetDodgeChance(enemy));
        Context.OnUseSpell(unit, unit.GetSpellById("MOREL_SOUP")!);
        Assert.Equal(0, Context.GetDodgeChance(enemy));
    }

    [Fact]
    public void The_book_moves_an_ally_to_the_cell_that_is_tapped_next()
    {
        AwaitTurn();
        Unit ally = Active.team.units.First(unit => unit != Active);
        List<Choice> choices = Choices();
        // Spells from the book must not raise this event. The handler makes the test fail if one
        // does.
        battle.Scene.status.OnSpellCasted += static spell => Assert.Fail($"A lesson takes {spell} for a spell of the hero's own.");
        Reach(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL);
        battle.Run(1);
        // The first tap only picks the ally, so the spell goes on waiting in the same state. The
        // second one names the cell.
        battle.Tap(ally.pos);
        Assert.Equal(ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL, State);
        battle.Run(1);
        IntVector2 to = Way(3)[3];
        battle.Tap(to);
        AwaitTurn();
        Assert.Equal(to, ally.pos);
        // Both taps together have to make a single choice, recorded as a cast from the book.
        Assert.IsType<Choice.CastFromBook>(Assert.Single(choices));
    }

    [Fact]
    public void A_turn_without_anything_left_to_do_ends_by_itself()
    {
        AwaitTurn();
        Unit unit = Active;
        int moves = unit.move;
        Spend(unit);
        // The move points are given back so that the turn stays open while the unaffordable spell
        // is tried. That attempt must leave the state at WAIT.
        unit.move = moves;
        Context.OnUseSpell(unit, unit.GetSpellById("MOREL_SOUP")!);
        Assert.Equal(ControlPlayer.State.WAIT, State);
        // Now nothing is left, and the control has to notice it without any input or call.
        unit.move = 0;
        battle.RunUntil(() => Context.activeUnit != unit, mostSeconds: 10);
    }

    public void Dispose() => battle.Dispose();

    /// <summary>Uses up the unit's move points and all elements, so that it can do nothing more.</summary>
    private void Spend(Unit unit)
    {
        // The book has its own store of elements, shared by the team. As long as it holds any, a
        // spell from it could keep the turn open.
        SpellBookUnit book = battle.Scene.match.team1.spellBook!;
        unit.move = unit.fire = unit.air = unit.earth = unit.water = book.fire = book.air = book.earth = book.water = 0;
    }

    /// <summary>So that each new turn heals its unit.</summary>
    private void WoundAll()
    {
        // The loss of 10 leaves room for the 3 points regained, so there is a gain to show.
        foreach (Unit unit in battle.Scene.match.team1.units)
            (unit.regeneration, unit.hp) = (3, unit.hp - 10);
    }

    private void PassOn()
    {
        // Returns as soon as the number of the turn has risen. The next unit may belong to either
        // side and need not have control yet, so callers wait for what they need.
        int turn = Context.turn;
        battle.Scene.uiGameHud.TurnEndInstant();
        battle.RunUntil(() => Context.turn > turn);
    }

    private Vector2 BesideField()
    {
        // Cells count from 0, so a column equal to the size of the field lies just beyond it. The
        // screen point holds only for the present position of the camera.
        Vector3 beyond = GroundView.CellToWorldCenter(battle.Scene.match.ground.size, 0);
        return battle.Scene.cameras.main.WorldToScreen(new(beyond.X, beyond.Y));
    }

    /// <summary>
    /// Records choices only from this call on, so it has to come before the action. The returned
    /// list keeps growing while the battle runs.
    /// </summary>
    private List<Choice> Choices()
    {
        List<Choice> choices = [];
        battle.Scene.steps.OnChoiceTaken += choices.Add;
        return choices;
    }

    /// <summary>
    /// Looks the button up for the unit that is active at the time of the call, so after a change
    /// of turn it has to be called again.
    /// </summary>
    private HudSpellButton Button(string spell) =>
        (HudSpellButton)battle.Scene.uiGameHud.playerTeam.GetSpellView(Active.GetSpellById(spell)!)!;

    private int CountMarks() => battle.Stage.world.scenes.FindAll<UnitTargetSelectorView>().Count();

    /// <summary>
    /// Time passes first so that the display can settle, and the place is read after that, as the
    /// button may have moved. Tests that need a click at this very moment don't use this helper.
    /// </summary>
    private void ClickOn(Component button)
    {
        battle.Run(.3f);
        RectTransform place = button.sceneObject.rectangle;
        battle.Stage.Click(place.ToWorld(place.rect.Middle));
    }

    /// <summary>
    /// Starts the given state for the active unit but doesn't check that it was reached; callers do
    /// so where it matters. All elements are set to 20 first, so that no price gets in the way.
    /// WAIT has no case of its own and changes nothing else.
    /// </summary>
    private void Reach(ControlPlayer.State state)
    {
        Unit unit = Active;
        unit.fire = unit.air = unit.earth = unit.water = 20;
        SpellBookUnit book = battle.Scene.match.team1.spellBook!;
        book.fire = book.air = book.earth = book.water = 20;
        switch (state)
        {
            case ControlPlayer.State.MOVE:
                battle.Tap(Way(1)[1]);
                break;
            case ControlPlayer.State.SPELL:
                Use("MOREL_SOUP");
                // The tap on the hero's own cell gives the armed soup its target and so begins the
                // cast.
                battle.Tap(unit.pos);
                break;
            case ControlPlayer.State.SPELL_TARGET:
                Use("MOREL_SOUP");
                break;
            case ControlPlayer.State.SPELL_ZONE:
                Use("MOREL_RING");
                break;
            case ControlPlayer.State.ACTION_COROUTINE:
                // This spell runs without asking for a cell, whereas BOOK_TAILWIND below stops to
                // wait for one.
                Context.OnUseBookSpell(unit.team, Book("BOOK_HOT_BLOOD"));
                break;
            case ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL:
                Context.OnUseBookSpell(unit.team, Book("BOOK_TAILWIND"));
                break;
            case ControlPlayer.State.DEATH_SEQUENCE:
                // With nothing left to do, the turn waits for the names of the dead.
                Spend(unit);
                // The enemy is only entered in the list of the dead. Starting to wait then finds
                // nothing left to do and the list not empty, which leads to the death sequence.
                Context.deadUnits.Add(battle.Scene.match.team2.units[0]);
                ((ControlPlayer)Context.control!).OnStartWait();
                break;
        }

        void Use(string spell) => Context.OnUseSpell(unit, unit.GetSpellById(spell)!);
        Spell Book(string spell) => book.spellBookSpells.Find(known => known.id == spell)!;
    }

    /// <summary>
    /// The state alone isn't enough, as steps may still be running while it is already WAIT. If
    /// both conditions hold, the turn that is under way is kept, so this doesn't move on to the
    /// next one.
    /// </summary>
    private void AwaitTurn() => battle.RunUntil(() => State == ControlPlayer.State.WAIT && !battle.Scene.steps.isActing);

    /// <summary>Free cells in a line of steps from the unit's own on, on land that neither hurts nor helps.</summary>
    private List<IntVector2> Way(int steps)
    {
        // Returns one cell more than the number of steps: for 3 the indices run from 0, the unit's
        // own cell, to 3. The first suitable neighbour is always taken, so the same position gives
        // the same way. A dead end throws, because there is no going back to try another.
        Ground ground = battle.Scene.match.ground;
        List<IntVector2> way = [Active.pos];
        while (way.Count <= steps)
            way.Add(
                way[^1]
                    .GetNeighbours()
                    .First(next => !way.Contains(next) && ground.IsUnitPassable(next) && ground.GetCell(next)!.landscapeObject is null)
            );
        return way;
    }

    /// <summary>
    /// Counts the requests for a pause and doesn't call the base, so no window opens and the battle
    /// can go on to the next key.
    /// </summary>
    private sealed class CountingPauses : DefaultBattleInjection
    {
        public int pauses { get; private set; }

        public override void ShowPauseView() => pauses++;
    }
}
