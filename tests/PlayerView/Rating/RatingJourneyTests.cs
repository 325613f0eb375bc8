/*
 * Plays the rating question as a player meets it: stars are drawn with the mouse, buttons are
 * clicked, and the gold is compared before and after. Open brings a game into the city, Ask forces
 * the question open there, and Draw sets the stars and checks that the rate button follows them.
 * The battle test reaches the question through a won tower floor instead. Gold and preferences
 * outlast a game only where a second one opens the same FreshFolder.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Rating;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Rating;

public sealed class RatingJourneyTests
{
    /// <summary>
    /// What one answered question pays. The first test expects it twice, so the purse ends 100
    /// above its start.
    /// </summary>
    private const int Gold = 50;

    /// <summary>There is no store page to send the player to, so he gets his gold for all stars at once; for fewer when he has said why.</summary>
    [Fact]
    public void One_star_brings_as_much_as_five_and_closing_brings_nothing()
    {
        using FreshFolder folder = new();
        using GameStage game = Open(folder);
        IRateMeReward reward = game.Services.Require<IRateMeReward>();
        Label counter = game.Stage.world.scenes.Find<CityInfoPanel>()!.Find("res2")!.amount;
        int before = game.Gold();
        foreach (int stars in (int[])[1, 5])
        {
            RateMeView view = Ask(game);
            Assert.False(view.rateButton.interactable);
            Draw(game, view, from: 5, to: stars);
            game.Click("rateme/ID_RATEME_RATE");
            if (stars < 5)
            {
                game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is RateMeReviewView);
                // A further second on the review window gives an early payment time to show; the
                // gold may come only after ID_RATEME_SEND.
                game.Run(1);
                Assert.Equal(before, game.Gold());
                game.Stage.Type("Too few mules");
                game.Click("rateme/ID_RATEME_SEND");
            }
            List<string> counted = [];
            // The condition also records the counter whenever it is polled, until the city is on
            // top again. With 200 in the purse before, the samples may only read 250.
            game.RunUntil(() =>
            {
                counted.Add(counter.text);
                return game.Services.Require<IWidgetsStatusProvider>().topWidget is IMetagameView;
            });
            Assert.Equal([$"{before + Gold}"], counted.Distinct()); // it doesn't fall while the gold flies
            // The gold has been paid by now, so the resume must add nothing; a second payment
            // would leave 100 more instead of 50.
            reward.HandleResume();
            game.Run(1);
            Assert.Equal(before += Gold, game.Gold());
        }
        // Three stars are drawn, but the view is closed without a click on the rate button, so
        // neither the closing nor the resume may pay.
        RateMeView last = Ask(game);
        Draw(game, last, from: 3, to: 3);
        last.Close();
        reward.HandleResume();
        game.Run(2);
        Assert.Equal((before, false), (game.Gold(), last.isShown));
    }

    [Fact]
    public void Whoever_wrote_and_was_killed_is_thanked_when_he_comes_back()
    {
        using FreshFolder folder = new();
        int before;
        using (GameStage game = Open(folder))
        {
            before = game.Gold();
            // Puts the saved state in place directly, without the windows. The next start on this
            // folder must arrive with the question's view, pay 50 and leave the key at 0.
            game.Preferences.SetInt("rm_ss", 2);
            game.Run(.1f);
        }
        using GameStage again = Open(folder, first: nameof(RateMeView));
        Assert.Equal((before + Gold, 0), (again.Gold(), again.Preferences.GetInt("rm_ss")));
    }

    /// <summary>
    /// The question opens over the battle's result. A battle shows no counter for gold, so a message tells the player of his reward.
    /// </summary>
    [Fact]
    public void The_first_question_comes_over_a_won_battle()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<TowerWelcomeModel>().StartTower(useRealMoney: false);
        TowerLadderModel floor = game.Services.Require<TowerLadderModel>();
        foreach (IHero hero in floor.GetUserHeroes().Take(3).ToArray())
            floor.TryAddHeroToAttackTeam(hero.id);
        floor.StartBattle();
        game.RunUntil(() => SceneManager.Context?.control is not null, 60);
        int before = game.Gold();
        // Walks a copy, so that a registered death may change the team's list during the loop.
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray())
        {
            enemy.hp = 0;
            StepRecorder.Record(SceneManager.Match, () =>
                GameService.GameControl.RegisterDeath(SceneManager.Context!, enemy, SceneManager.Match.team1.units[0])
            );
        }
        SceneManager.Running.uiGameHud.TurnEndInstant();
        game.RunUntil(() => ((IWidgetsStatusProvider)UIManager.main).topWidget is RateMeView, 30);
        RateMeView view = (RateMeView)game.Top(3);
        game.Stage.Click(new(30, 300));
        game.Stage.Press(Key.Enter);
        game.Run(3);
        Assert.True(view.isShown);
        Draw(game, view, from: 5, to: 5);
        game.Click("rateme/ID_RATEME_RATE");
        game.Run(2);
        // The gold is already in the purse while the message still waits for its OK.
        Assert.IsType<MessageDialog>(((IWidgetsStatusProvider)UIManager.main).topWidget);
        Assert.Equal(before + Gold, game.Gold());
        game.Click("ui/ID_OK");
        game.RunUntil(
            () =>
            {
                // Enter is pressed only while a match exists, so that no key reaches the city once
                // the battle is gone.
                if (SceneManager.Match is not null)
                    game.Stage.Press(Key.Enter); // the victory's sign and the result have waited below
                return game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder };
            },
            60
        );
    }

    private static GameStage Open(FreshFolder folder, string first = "")
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Assert.StartsWith(first, game.Arrive().FirstOrDefault() ?? "", StringComparison.Ordinal);
        return game;
    }

    private static RateMeView Ask(GameStage game)
    {
        game.Services.Require<IRateMeController>().ForceShow();
        return (RateMeView)game.Top(.6f);
    }

    /// <summary>
    /// Stars count from 1, so star 5 is index 4. The first drag ends 80 units left of the first
    /// star, which must leave the button disabled; the second starts at the same star again and
    /// must light exactly `to` stars. A caller can therefore rely on a known number of stars,
    /// whatever was drawn before.
    /// </summary>
    private static void Draw(GameStage game, RateMeView view, int from, int to)
    {
        Vector2 At(int star) => view.starsLayout.stars[star - 1].rectangle.worldMiddle;
        game.Stage.Drag(At(from), At(1) - new Vector2(80, 0));
        Assert.False(view.rateButton.interactable);
        game.Stage.Drag(At(from), At(to));
        Assert.Equal(to, view.starsLayout.stars.Count(static star => star.sceneObject.active));
    }
}
