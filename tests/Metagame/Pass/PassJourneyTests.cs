/*
 * Plays the battle pass from end to end: points won in a duel, rewards taken, the guild joined,
 * and seasons that change while the player is away or undecided. Grow prepares each player before
 * the game starts, with strong heroes and the lessons behind him. WaitForMap, WaitFor and Press
 * then lead through the windows as a player would, and Take collects the reward of the first
 * stage. Tests about seasons move a shared clock, and the progress of a player who returns lies in
 * the folder that his games have in common.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Window;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.Metagame.Pass;

public sealed class PassJourneyTests
{
    private static readonly string[] team = ["WREN", "ALDOUS", "SIGRUN"];

    /// <summary>A player wins a duel and takes the points that it brings from the map to the guild.</summary>
    [Fact]
    public void Whoever_wins_a_duel_comes_nearer_to_the_next_stage()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: Grow);
        game.EnterWarmode();
        PvpModeStorage duels = game.Services.Require<PvpModeStorage>();
        // The season is worked out from the game's own clock, so the duel counts for the one that
        // is running.
        duels.activeSeasonNo = PvpSeasonCalendar.GetSeasonAt(game.Services.Require<IClock>().gameTime);
        (duels.modeUnlocked, duels.startTutorialCompleted) = (true, true);
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1); // nothing is sold without
        WaitForMap(game);
        foreach (string hero in team)
            game.Services.Require<IPvpModeTeams>().TryAddHeroToAttackTeam(hero, silent: true, static _ => { });

        Press(game, "Pvp");
        game.Click("pvp/ID_LOBBY_PLAY");
        // The condition also acts: it presses Enter each time it is asked, until the battle hands
        // over control.
        game.RunUntil(
            () =>
            {
                game.Stage.Press(Key.Enter); // closes what opens before the fight
                return SceneManager.Context?.control is not null;
            },
            60
        );
        Unit killer = SceneManager.Match!.team1.units[0];
        Unit[] others = [.. SceneManager.Match.team2.units];
        // The first victim falls to the player's unit, the second to nobody, the third to its own
        // comrade. Zip stops at the shorter list, so the three entries cover a team of three.
        foreach ((Unit victim, Unit? by) in others.Zip((Unit?[])[killer, null, others[0]])) // poison, and a clumsy friend
        {
            victim.hp = 0;
            GameService.GameControl.RegisterDeath(SceneManager.Context!, victim, by);
        }
        // Nobody is left on the other side, and ending the turn lets the match come to its close.
        SceneManager.Running.uiGameHud.TurnEndInstant();
        // Enter is pressed only while there is a match, so that no key reaches the map behind the
        // result.
        game.RunUntil(
            () =>
            {
                if (SceneManager.Match is not null)
                    game.Stage.Press(Key.Enter);
                return SceneManager.Match is null;
            },
            600
        );
        WaitForMap(game);

        Press(game, "BattlePass");
        BattlePassView view = WaitFor<BattlePassView>(game);
        // The duel has brought one point of the ten for the next stage, not one for each of the
        // fallen.
        Assert.Equal("1/10", view.stageProgressView.progressLabel.text);
        // With the window open and nothing happening, a step is expected to leave no garbage.
        Assert.Equal(0, Garbage.Of(() => game.Stage.machine.Step(.001f)));
        Take(game, BattlePassRow.Ordinary);

        game.Click("guild/ID_JOIN");
        game.Run(1);
        // Single fails if no active buy button is found, or more than one. Inactive ones are left
        // out first.
        game.Stage.Click(
            game.Stage.world.scenes.FindAll<BuyButton>()
                .Single(static buy => buy.sceneObject.activeInHierarchy)
                .button.rectangle.worldMiddle
        );
        game.Click("ui/ID_YES"); // it's a present
        game.Click("ui/ID_OK"); // welcome
        game.Run(1);
        game.Stage.Press(Key.Enter); // the first allowance
        game.Run(2);
        Take(game, BattlePassRow.Guild);
        game.Stage.Press(Key.Escape);
        WaitFor<MessageDialog>(game); // what was paid for copies that nobody could use
    }

    /// <summary>A member comes back in the next season, and again a day later.</summary>
    [Fact]
    public void Whoever_comes_back_is_given_what_is_his()
    {
        using FreshFolder folder = new();
        // Noon on the last day of a month: one day later the next season has begun, and 77 becomes
        // 78 below. The three games share this clock.
        MovedTime time = new(new(2027, 1, 31, 12, 0, 0, TimeSpan.Zero));
        // Each game is closed before the clock moves, so the next one knows only what was stored
        // in the folder.
        using (GameStage game = Open())
        {
            BattlePassRemoteStorage pass = game.Services.Require<BattlePassRemoteStorage>();
            pass.SetReadyStage(3); // 15 gold for everybody, and 10 for members
            (pass.guildPassActivationSeason, pass.guildPassActivated) = (77, true);
            game.Run(1);
        }
        time.Pass(TimeSpan.FromDays(1));
        using (GameStage game = Open())
        {
            // The sum of both rows, 15 and 10, which were ready in the last season and never
            // taken.
            Assert.Contains("RewardsView 25", game.Arrive());
            BattlePassRemoteStorage pass = game.Services.Require<BattlePassRemoteStorage>();
            // The new season begins at stage 1 again, and the old membership doesn't carry over.
            Assert.Equal((1, false), (pass.GetReadyStage(), pass.guildPassActivated));
            (pass.guildPassActivationSeason, pass.guildPassActivated) = (78, true);
            game.Run(1);
        }
        time.Pass(TimeSpan.FromDays(1));
        using (GameStage game = Open())
            Assert.Contains("RewardsView 5", game.Arrive()); // the day's allowance

        // Starts a game on the common folder and clock and waits for the town. The caller has to
        // dispose of it before opening the next.
        GameStage Open()
        {
            GameStage game = new(folder.path, toCity: true, clock: time, before: Grow);
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            return game;
        }
    }

    /// <summary>
    /// A player comes back from the payment's page without having paid, and pays then. The window may not offer him the same once more.
    /// </summary>
    [Fact]
    public void Whoever_pays_late_is_welcomed_before_the_open_window()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: Grow);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        // The cast reaches the seller's payment callbacks, which the test calls itself in place of
        // a real shop.
        GuildPassSeller seller = (GuildPassSeller)game.Services.Require<IGuildPassSeller>();
        seller.Show();
        game.Run(1);
        // A failed payment leaves the offer open, and the late purchase then arrives while it is
        // still on top.
        seller.OnProductPaymentFailed(MarketProducts.BATTLE_PASS);
        Assert.IsType<GuildPassSellerView>(game.Top(0));
        seller.OnProductBought(MarketProducts.BATTLE_PASS);
        game.Run(1);
        game.Click("ui/ID_OK"); // welcome
        game.Run(1);
        Assert.IsType<RewardsView>(game.Top(0)); // the first allowance
        game.Stage.Press(Key.Enter);
        game.Run(2);
        Assert.IsNotType<GuildPassSellerView>(game.Top(0));
    }

    [Fact]
    public void Whoever_thinks_about_the_guild_until_the_season_is_over_has_joined_no_other()
    {
        using FreshFolder folder = new();
        MovedTime time = new(new(2027, 1, 31, 12, 0, 0, TimeSpan.Zero));
        using GameStage game = new(folder.path, toCity: true, clock: time, before: Grow);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Market", 1); // nothing is sold without
        game.Services.Require<IGuildPassSeller>().Show();
        BuyButton buy = WaitFor<GuildPassSellerView>(game).buyButton;
        game.Stage.Click(buy.button.rectangle.worldMiddle);
        game.RunUntil(() => game.Stage.FindFreeButton("ui/ID_YES") is not null);
        // The season ends while the question is still open. The "yes" that follows must bring a
        // message and no membership.
        time.Pass(TimeSpan.FromDays(1));
        game.Run(1);
        game.Click("ui/ID_YES");
        WaitFor<MessageDialog>(game);
        Assert.False(game.Services.Require<BattlePassRemoteStorage>().guildPassActivated);
    }

    /// <summary>
    /// Has to run before the game starts, because it writes straight into the preferences: four
    /// heroes at level 20 and the lessons as learnt.
    /// </summary>
    private static void Grow(IPreferences preferences)
    {
        foreach (string hero in (string[])[.. team, "MOREL"])
            preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
        TutorialStorage.LearnAll(preferences);
        preferences.SetInMap("collection_tutorial", "SC_FIRST_DUEL", "1");
        preferences.SetInt("__RSRLAL_", 1000);
    }

    /// <summary>
    /// Clicks the reward in the given row of the first stage and closes the window that shows it.
    /// The storage must then know stage 1 as taken in that same row. The pass window has to be open
    /// already.
    /// </summary>
    private static void Take(GameStage game, BattlePassRow row)
    {
        BattlePassRemoteStorage storage = game.Services.Require<BattlePassRemoteStorage>();
        BattlePassStageItem first = game.Stage.world.scenes.FindAll<BattlePassStageItem>().First();
        game.Stage.Click(
            (row == BattlePassRow.Guild ? first.guildRewardView : first.ordinaryRewardView).card.sceneObject.rectangle.worldMiddle
        );
        game.Run(1);
        Assert.IsType<RewardsView>(game.Top(0));
        game.Stage.Press(Key.Enter);
        game.Run(1);
        Assert.True(row == BattlePassRow.Guild ? storage.GuildRewardAchieved(1) : storage.OrdinaryRewardAchieved(1));
    }

    /// <summary>
    /// Finds the button by the name of its scene object. Exactly one active button may have that
    /// name.
    /// </summary>
    private static void Press(GameStage game, string button)
    {
        game.Stage.Click(
            game.Stage.world.scenes.FindAll<Button>()
                .Single(found => found.sceneObject.name == button && found.sceneObject.activeInHierarchy)
                .rectangle.worldMiddle
        );
        game.Run(1);
    }

    /// <summary>
    /// The window gets a second to settle after it has come to the top. It is then read again, so
    /// the cast fails if another one has covered it meanwhile.
    /// </summary>
    private static T WaitFor<T>(GameStage game)
        where T : class
    {
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is T);
        game.Run(1);
        return (T)game.Services.Require<IWidgetsStatusProvider>().topWidget!;
    }

    /// <summary>Closes what opens by itself.</summary>
    private static void WaitForMap(GameStage game)
    {
        // The map counts as quiet after five good rounds in a row, .3 apart. Any other window or
        // blocked input sets the count back to 0: two quiet rounds and then a reward mean five
        // more.
        for (int quiet = 0, waited = 0; quiet < 5; game.Run(.3f))
        {
            // Counted before anything else, so rounds spent loading use up the limit too.
            if (++waited == 200)
                throw new TimeoutException($"The map doesn't become quiet below {game.Services.Get<IWidgetsStatusProvider>()?.topWidget}.");
            // Without a window on top there is nothing to judge. The round is skipped and the
            // count stays as it is, but time still runs.
            if (game.Runner.isLoading || game.Services.Get<IWidgetsStatusProvider>() is not { topWidget: { } top })
                continue;
            if (top is not WarmodeView)
                game.Stage.Press(Key.Escape);
            quiet = top is WarmodeView && !game.Services.Require<IInputStatusProvider>().inputBlocked ? quiet + 1 : 0;
        }
    }
}
