/*
 * Plays the adventure feature without a window, on a clock that the tests move by hand, and checks
 * its states, deadlines, payment and choice of heroes. A test opens the first offer with Begin,
 * sends a hero through Task.SelectHero and lets time go by with game.clock.Pass. Restart closes
 * the game and opens another on the same folder at the same moment, so that what is checked
 * afterwards had to come from the save. Since Restart replaces the game, the properties ask the
 * current one for a service at each use.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Tests.Metagame.Adventures;

public sealed class AdventureTests : IDisposable
{
    /// <summary>
    /// All three are in seconds: an offer stands for 12 hours, and 2 hours go by before the next
    /// one.
    /// </summary>
    private const int Start = 1_800_051_200,
        Offer = 43_200,
        Pause = 7_200;

    private readonly FreshFolder folder = new();
    /// <summary>
    /// Not readonly, since Restart puts another game here. A service kept in a local variable still
    /// belongs to the old, disposed game after that.
    /// </summary>
    private WindowlessGame game;

    public AdventureTests() => game = new(folder.path, Start);

    private AdventuresModeRemoteStorage Storage => game.Get<AdventuresModeRemoteStorage>();
    private IAdventure Adventure => game.Get<IAdventure>();
    private IAdventureTask Task => game.Get<IAdventureTask>();
    private int Gold => game.Get<ICurrencyRepository>().GetCurrencyAmount(game.Get<ICurrencyRepository>().GetCurrencyId("gold"));
    private IAdventureTaskGoal Goal => game.Get<IAdventureTaskGoalProvider>().currentGoal!;

    /// <summary>
    /// The game goes before the folder that it was opened on.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_hero_goes_stays_away_over_a_restart_and_is_paid_once()
    {
        Begin();
        // Begin lets one second pass, so the offer runs from Start + 1 and ends 43,200 seconds
        // later, at 1,800,094,401.
        Assert.Equal((AdventureState.WaitingForHero, Start + 1 + Offer), (Adventure.state, Storage.adventureStateEndTime));
        SendSomebody();
        // These are read before the restart, because the storage and the goal belong to the game
        // that is about to be closed.
        string id = Storage.participantHeroId;
        (int reward, int duration, string story) = (Goal.reward, Goal.duration, Goal.description);
        Restart();
        Assert.Equal((AdventureState.InProgress, story), (Adventure.state, Goal.description));
        Assert.True(game.Get<IAdventureParticipant>().Is(id));

        // Goes 100,000 seconds past the adventure's end. The hero must still count as taking part
        // until his reward is taken, however late that is.
        game.clock.Pass(duration + 100_000);
        Restart();
        Assert.Equal(AdventureState.Completed, Adventure.state);
        Assert.True(game.Get<IAdventureParticipant>().Is(id));
        IHero hero = game.Get<IHeroesRepository>().GetHeroBy(id)!;
        int before = hero.experience;
        IAdventureTaskRewardPresenter rewards = game.Get<IAdventureTaskRewardPresenter>();
        // The second call must add nothing: the experience grows by one reward, not by two.
        rewards.ApplyReward();
        rewards.ApplyReward();
        Assert.Equal(before + reward, hero.experience);
        Assert.False(game.Get<IAdventureParticipant>().Is(id));
        // The pause is counted from the payment, not from the moment when the adventure ended.
        Assert.Equal((AdventureState.NotActive, game.clock.gameTime + Pause), (Adventure.state, Storage.adventureStateEndTime));
    }

    /// <summary>
    /// The first number is how many seconds after the offer's end the player comes. At 1 the pause
    /// still runs, until end + 7,200. At 8,000 a second offer stands, until end + 50,400. At 50,405
    /// that one has lapsed too, and the pause after it lasts until end + 57,600.
    /// </summary>
    [Theory]
    [InlineData(1, AdventureState.NotActive, Pause)]
    [InlineData(Pause + 800, AdventureState.WaitingForHero, Pause + Offer)]
    [InlineData(Pause + Offer + 5, AdventureState.NotActive, 2 * Pause + Offer)]
    public void Offers_that_nobody_saw_leave_no_trace(int late, AdventureState state, int nextEnd)
    {
        Begin();
        int end = Storage.adventureStateEndTime;
        List<AdventureTaskFinishedReason> ends = [];
        Task.OnFinished += ends.Add;
        // Lands at exactly end + late in a single leap, so several changes of state may have to be
        // caught up with at once.
        game.clock.Pass(end - game.clock.gameTime + late);
        // One end is reported even in the last case, where a second offer came and lapsed within
        // the same leap.
        Assert.Equal([AdventureTaskFinishedReason.TimeElapsed], ends);
        Assert.Equal(
            (state, end + nextEnd, state == AdventureState.WaitingForHero),
            (Adventure.state, Storage.adventureStateEndTime, Storage.adventureGoal.Length > 0)
        );
    }

    /// <summary>Whoever hurts himself meanwhile isn't healed for it, and whoever belongs to the next attack stays in his team.</summary>
    [Fact]
    public void Nobody_sets_out_for_an_offer_that_came_while_he_was_chosen()
    {
        Begin();
        UnlockEverybody();
        _ = new WindowlessMap(game);
        WarmodeAttackModel attack = game.Get<WarmodeAttackModel>();
        string[] heroes = [.. game.Get<IHeroesRepository>().unlockedUserHeroes.Select(static hero => hero.id)];
        string offered = Storage.adventureGoal;
        string[] team = [];
        game.Get<IRewardBuilder>().BuildFrom(["{'currency':{'silver':5000}}"]).Apply(null, ignoreLimits: true, null, null);
        string owned = game.Count();
        // Runs while the hero is being chosen. The leap of 50,401 seconds covers the rest of the
        // offer and the whole pause, and ends one second into the next offer.
        game.dialogs.meanwhile = () =>
        {
            game.clock.Pass(Offer + Pause + 1);
            foreach (string hero in heroes)
            {
                attack.TryAddHeroToAttackTeam(hero);
                game.Get<IWarmodeStorage>().SetHeroHealth(hero, 1);
            }
            // The team is read back from the model, since TryAddHeroToAttackTeam may turn heroes
            // down.
            team = [.. attack.GetAttackTeam()];
        };
        Task.SelectHero();
        Assert.NotEqual(offered, Storage.adventureGoal);
        Assert.Equal((AdventureState.WaitingForHero, ""), (Adventure.state, Storage.participantHeroId));
        // An equal count shows that the refused choice has neither cost nor brought anything.
        Assert.Equal((owned, "default/ID_OFFER_OVER"), (game.Count(), game.dialogs.messages[^1]));
        Assert.Equal(team, attack.GetAttackTeam());
    }

    [Fact]
    public void Whoever_pays_gets_a_rarer_one_with_all_its_time()
    {
        game.Get<IRewardBuilder>()
            .BuildFrom(["{'currency':{'gold':100}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        // Read after the gift of 100, which covers the four purchases of 5 below.
        int gold = Gold;
        Begin();
        for (int i = 0; i < 4; i++)
        {
            AdventureType before = Goal.adventureType;
            // Uses up some of the offer's time. Otherwise an end that wasn't moved would look the
            // same as a renewed one.
            game.clock.Pass(1000);
            Task.SelectGoal();
            // Nothing is rarer than Mythical, so from there the type may stay. Such a purchase
            // costs 5 as well, as the sum at the end shows.
            Assert.True(Goal.adventureType > before || before == AdventureType.Mythical);
            Assert.Equal(game.clock.gameTime + Offer, Storage.adventureStateEndTime);
        }
        Assert.Equal(gold - 4 * 5, Gold);
    }

    /// <summary>
    /// Three saves that can't be continued: no goal at all, a goal whose story is unknown, and a
    /// goal that isn't valid JSON.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("{\"g\":1,\"c\":0,\"d\":60,\"r\":12,\"t\":\"adventures/ID_LOST\",\"p\":[]}", false)]
    [InlineData("{broken", true)]
    public void An_adventure_that_no_longer_exists_sets_its_hero_free(string goal, bool completed)
    {
        (Storage.adventureGoal, Storage.adventureTaskCompleted, Storage.adventureStateEndTime) = (goal, completed, -1);
        Storage.participantHeroId = game.Get<IHeroesRepository>().unlockedUserHeroes.First().id;
        Restart();
        // The clock still stood at Start when Restart started the timer, so the pause ends at
        // Start + 7,200. The second that Restart lets pass comes after that.
        Assert.Equal(
            (AdventureState.NotActive, "", Start + Pause),
            (Adventure.state, Storage.participantHeroId, Storage.adventureStateEndTime)
        );
    }

    private void Begin()
    {
        game.Get<AdventureScheduler>().StartAdventureTimer(); // the town is still small
        game.clock.Pass(1);
    }

    private void SendSomebody()
    {
        UnlockEverybody();
        Task.SelectHero();
        Assert.Equal(AdventureState.InProgress, Adventure.state);
    }

    /// <summary>An adventure may ask for any hero.</summary>
    private void UnlockEverybody()
    {
        // Goes through a copy, so that unlocking can't disturb the enumeration.
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes.ToArray())
            game.Get<IHeroesUnlocker>().Unlock(hero.id, 10);
    }

    private void Restart()
    {
        // The time is taken before the game is closed, and the next one starts at the same second.
        // With the Pass at the end, a restart moves the clock on by one second.
        int now = game.clock.gameTime;
        game.EndFrame();
        game.Dispose();
        game = new(folder.path, now);
        game.Get<AdventureScheduler>().StartAdventureTimer();
        game.clock.Pass(1);
    }
}
