/*
 * Checks the words, numbers and icons that float over a fighter, and how the counters in the
 * display follow them. The tests set off an effect directly or through a walk or the end of a
 * turn, and then count or search the animated objects of the battle's display. The rules change
 * first and the counter only catches up when the icons have arrived, so the order of the waits
 * matters. Begin gives a battle in which no turn has started; the test of the turns makes its own,
 * because it needs them to run.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Texts;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Texts;
using Viruzurive.Tests.BattleScene;

namespace Viruzurive.Tests.BattleView.Texts;

public sealed class FloatingTextTests
{
    /// <summary>
    /// Three changes come at the same moment, but a new number starts a quarter of a second after
    /// the one before.
    /// </summary>
    [Fact]
    public void Numbers_of_one_fighter_rise_one_after_the_other()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        UIUnitDropText texts = scene.groundView.GetUnitById(scene.match.team1.units[0])!.dropText;
        List<int> shown = [];
        for (int i = 1; i <= 3; i++)
            texts.onHitpointsChanged(i);

        // Counted before time passes, at 0, .125, .25 seconds and so on. The first number is there
        // at once, the second at .25 and the third at .5, while the earlier ones are still flying.
        for (int i = 0; i < 6; i++)
        {
            shown.Add(scene.uiGameHud.CountAnimatedOnjects());
            battle.Run(.125f, frame: .125f);
        }

        Assert.Equal([1, 1, 2, 2, 3, 3], shown);
        // Nothing may be left hanging: the numbers have to go away by themselves within 3 seconds.
        battle.RunUntil(() => scene.uiGameHud.CountAnimatedOnjects() == 0, mostSeconds: 3);
    }

    /// <summary>
    /// The same word twice must not be merged into one or replace the first.
    /// </summary>
    [Fact]
    public void Two_poisons_are_two_words()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        UnitView poisoned = scene.groundView.GetUnitById(scene.match.team1.units[0])!;
        UnitViewHelper.ShowPoisonEffect(poisoned);
        UnitViewHelper.ShowPoisonEffect(poisoned);
        // Long enough for a second text to start after the first, and short enough that the first
        // is still there.
        battle.Run(.4f);
        Assert.Equal(2, scene.uiGameHud.CountAnimatedOnjects());
    }

    [Fact]
    public void A_blow_on_armour_tells_how_much_of_it_there_is()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        // Without armour there is nothing to tell, so no text may appear. This comes first, while
        // the display is still empty.
        UnitViewHelper.ShowArmorEffect(scene.match.team1.units[0], 0);
        Assert.Equal(0, scene.uiGameHud.CountAnimatedOnjects());

        UnitViewHelper.ShowArmorEffect(scene.match.team1.units[0], 7);

        // The expected text is built from the same localized entry with the same values, so the
        // test holds in whatever language is loaded.
        LocalizationParams values = new();
        values.Add("armor", 7, "#ffd83c");
        Assert.Contains(scene.uiGameHud.consumptionAnimations.FindAll<Label>(), label =>
            label.text == $"<color=#ffffff>{Localization.Loc("notifications/spell_fx_armor", values)}</color>"
        );
    }

    /// <summary>
    /// Separates the gain in the rules from the gain on the display: if fire goes from 2 to 3, the
    /// counter still reads 2 while the icon is on its way.
    /// </summary>
    [Fact]
    public void An_element_counts_when_it_reaches_its_counter()
    {
        using BattleStage battle = Begin();
        SceneManager scene = battle.Scene;
        Unit walker = scene.match.team1.units[0];
        scene.context.SetActiveUnit(walker);
        // The token must give one kind of element, and that must be fire, or else other icons
        // would mix in. The cell beside it in x must exist and be empty, since the walk starts
        // there.
        GroundCell goal = scene.match.ground.cells.First(cell =>
            cell.token?.tokenProperties.resources is [{ power: > 0 } only]
            && only.GetStat() == Stat.Fire
            && scene.match.ground.GetCell(cell.pos + new IntVector2(1, 0)) is { } beside
            && beside.IsEmpty()
        );
        IntVector2 start = goal.pos + new IntVector2(1, 0);
        walker.SetPos(start);
        scene.groundView.GetUnitById(walker)!.SetPos(start);
        int before = walker.fire;

        Routine walk = scene.StartRoutine(scene.steps.Walk(walker, [start, goal.pos]));
        // Stops as soon as the rules have the gain, which is the moment to see that the counter
        // hasn't moved yet.
        battle.RunUntil(() => walker.fire > before);
        Assert.Equal(before, scene.uiStats.Get(walker).fire);
        // The walk and the icons end at different times, so both have to be awaited.
        battle.RunUntil(() => walk.ended && scene.uiGameHud.CountAnimatedOnjects() == 0);

        Assert.Equal(walker.fire, scene.uiStats.Get(walker).fire);
    }

    /// <summary>What the fighter thinks up by himself only moves his counters.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_elements_that_the_battle_gives_each_turn_rise_over_the_fighter(int bonus)
    {
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["SKELETON"],
                disableAI = true,
            }
        );
        SceneManager scene = battle.Scene;
        // With 0 no icon may rise although the elements still grow. With 2 icons must be seen at
        // each of the four turns.
        scene.match.turnStartElementsBonus = bonus;
        bool hasGained = false;
        for (int turns = 0; turns < 4; turns++)
        {
            // Icons left over from the turn before would be taken for new ones, so the display has
            // to be empty before the turn is ended.
            battle.RunUntil(() =>
                scene.context.control is ControlPlayer { state: ControlPlayer.State.WAIT } && scene.uiGameHud.CountAnimatedOnjects() == 0
            );
            // Kept for all units, because it isn't known yet whose turn comes next.
            Dictionary<Unit, int> before = scene.match.units.ToDictionary(unit => unit, Elements);
            int turn = scene.context.turn;
            bool isSeen = false;
            scene.uiGameHud.TurnEndInstant();
            battle.RunUntil(() =>
            {
                // The icons are there for a short time only, so they are looked for at each check
                // and one sighting is enough.
                isSeen |= scene
                    .uiGameHud.consumptionAnimations.FindAll<Image>()
                    .Any(icon => icon.sprite?.name is "icon/fire" or "icon/air" or "icon/earth" or "icon/water");
                // The turn has to be a later one as well, since the control may still be waiting
                // in the old turn.
                return scene.context.turn > turn && scene.context.control is ControlPlayer { state: ControlPlayer.State.WAIT };
            });
            Unit active = scene.context.activeUnit!;
            Assert.Equal(bonus > 0, isSeen);
            // One gain in four turns is enough, so a turn in which the fighter gets nothing
            // doesn't fail the test.
            hasGained |= Elements(active) > before[active];
        }
        Assert.True(hasGained);

        static int Elements(Unit unit) => unit.fire + unit.air + unit.earth + unit.water;
    }

    private static BattleStage Begin() =>
        new(
            new()
            {
                levelName = "meadow_ford",
                player = ["WREN"],
                enemy = ["SKELETON"],
            },
            starts: false
        );
}
