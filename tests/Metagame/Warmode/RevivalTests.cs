/*
 * Plays lost battles in a running game to check how fallen heroes return. One test kills heroes
 * singly, pays for their revival and follows the purse; the other loses the whole team before the
 * tutorial is over and reopens the saved game from the same folder. Both reach the battle through
 * EnterWarmode and Attack, then wait until the static SceneManager holds a context with a control,
 * since Kill and the asserts read the match from there. Kill goes through the game's own death
 * handling, so the tips and revive buttons that follow are the real ones.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

public sealed class RevivalTests
{
    /// <summary>
    /// The amount of res2 expected in the purse before a revival is paid for; the assert after the
    /// free one shows that it took nothing.
    /// </summary>
    private const int StartGold = 60;
    private const string Tip = "FALLEN_HERO",
        FirstRevival = "Battle_Revive_Button";

    [Fact]
    public void Fallen_heroes_get_up_for_gold_and_each_costs_twice_as_much_as_the_one_before()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
            preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL, "1")
        );
        game.EnterWarmode();
        ITutorialStorage lessons = game.Services.Require<ITutorialStorage>();
        lessons.SetScenarioInPendingState(Tip, false); // all other tips still wait for the first steps
        foreach (IHero hero in game.Services.Require<IHeroesRepository>().unlockedUserHeroes)
            hero.currentLevel = 12; // a city of 36
        game.Services.Require<IWarmodeStorage>().SetProvinceWasConquestByUser(1); // nobody there has anything left to say
        game.Attack();
        // Both halves matter: the context is dereferenced right below, and its control must exist
        // before Kill can register a death.
        game.RunUntil(() => SceneManager.Context?.control is not null && game.Runner.currentRegime == GameRegime.Battle, 60);
        SceneContext context = SceneManager.Context!;
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        Unit[] team = [.. context.match.team1.units];

        Kill(game, team[0]);
        // The death alone doesn't complete the tip; that takes the Enter in HearOfRevival.
        Assert.False(lessons.ScenarioCompleted(Tip));
        HearOfRevival();
        Assert.True(lessons.ScenarioCompleted(Tip)); // whether or not he revives anybody
        Assert.False(lessons.ScenarioCompleted(FirstRevival));
        Revive("ui/ID_REVIVE_FREE");
        Assert.True(lessons.ScenarioCompleted(FirstRevival));
        Assert.Equal((StartGold, team[0].maxhp), (purse.GetCurrencyAmount("res2"), team[0].hp));
        Kill(game, team[1]);
        Kill(game, team[2]);
        Revive("ui/ID_REVIVE_FOR");
        Revive("ui/ID_REVIVE_FOR");
        // The free revival doesn't count towards the doubling: the first paid one costs 10 and the
        // second 20, so 60 - 10 - 20 leaves 30.
        Assert.Equal(StartGold - 10 - 20, purse.GetCurrencyAmount("res2"));
        // The same unit objects must be back, not new ones in their places, and each must be the
        // one that his cell refers to.
        Assert.Equal(team.ToHashSet(), [.. context.match.team1.aliveUnits]);
        Assert.All(team, unit => Assert.Equal((unit, unit.pos), (unit.cell!.unit!, unit.pos)));

        void HearOfRevival()
        {
            BigTutorPopup tip = game.Stage.world.scenes.Find<BigTutorPopup>()!;
            game.RunUntil(() => tip.state == State.Opened, 60);
            game.Stage.Press(Key.Enter);
            game.Run(1);
        }

        // Brings back one unit by the button with the given key. It needs somebody dead, because
        // it ends by checking that the team's list has grown by exactly one.
        void Revive(string button)
        {
            int living = context.match.team1.units.Count;
            // The revive button stays off during an enemy's action, even if it is switched on, so we try for a while.
            for (int i = 0; i < 40 && !game.Stage.FindButtons(button).Any(); i++)
            {
                SceneManager.Running.uiGameHud.SetReviveActionEnabled(true);
                SceneManager.Running.uiGameHud.ReviveButtonTap();
                game.Run(1);
            }
            game.Click(button);
            game.Run(2);
            Assert.Equal(living + 1, context.match.team1.units.Count);
        }
    }

    [Fact]
    public void Who_is_beaten_before_he_has_learnt_it_all_gets_up_again_also_after_a_restart()
    {
        using FreshFolder folder = new();
        // This game is disposed at the end of its block, before the next one opens the same
        // folder.
        using (GameStage game = new(folder.path, toMenu: true, before: static preferences =>
            {
                foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", "CELL_HEALS", "SHRINE_FIRE"])
                    preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
            }))
        {
            game.EnterWarmode();
            game.Services.Require<IWarmodeStorage>().SetProvinceWasConquestByUser(1);
            game.Attack();
            game.RunUntil(() => SceneManager.Context?.control is not null && game.Runner.currentRegime == GameRegime.Battle, 60);
            // The array is a copy, because deaths change the team's list while the loop runs.
            foreach (Unit unit in SceneManager.Context!.match.team1.units.ToArray())
                Kill(game, unit);
            WaitForTeacher(game);
            // Saved while the teacher's popup is open and the whole team is dead, so the restarted
            // game has to come back to just that moment.
            GameService.DoSave();
        }
        using GameStage again = new(folder.path, toMenu: true);
        again.RunUntil(() => again.Runner is { currentRegime: GameRegime.Battle, isLoading: false }, 60);
        WaitForTeacher(again);
        Assert.Empty(SceneManager.Context!.match.team1.aliveUnits);
        again.Stage.Press(Key.Enter);
        // Enter must do the whole job: nobody has won, no team waits for revival, and three heroes
        // are alive.
        again.RunUntil(() =>
            SceneManager.Context is { winner: null, teamToRevive: null } context && context.match.team1.aliveUnits.Count() == 3
        );

        static void WaitForTeacher(GameStage game) =>
            game.RunUntil(() => game.Stage.world.scenes.Find<BigTutorPopup>() is { state: State.Opened }, 60);
    }

    /// <summary>
    /// Setting hp to 0 isn't enough. RegisterDeath has to run inside StepRecorder, whose recorded
    /// steps the playback then shows, and the three seconds give it time for that. The first unit
    /// of team2 is passed along with the victim, so that team mustn't be empty.
    /// </summary>
    private static void Kill(GameStage game, Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        unit.hp = 0;
        SceneManager.Running.playback.Start(
            StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, context.match.team2.units[0]))
        );
        game.Run(3);
    }
}
