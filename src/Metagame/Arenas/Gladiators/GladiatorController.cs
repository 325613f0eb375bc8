/*
 * Runs the bets on a fight between two sides, from the stake to the payout. The model's session
 * status steers it: NOT_STARTED lets the player choose and pay, STARTED means that a bet awaits
 * its fight, and the other two hold a result still to be shown. A press passes IsReady and
 * PlaceBet, then leads either to Watch or through ActivateSimulation and WaitFor to ShowResult;
 * closing the result starts the next session. Activate joins this path wherever the status says
 * that it was left. The steps share isDeciding and attackersWin, which keep a bet from being
 * settled twice.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Routines;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Results;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Arenas.Gladiators;

public interface IGladiatorController
{
    /// <summary>Raised once a second, and whenever a pause begins.</summary>
    event Action? OnGladiatorTimerChanged;

    /// <summary>
    /// Whether there is a bet of an earlier visit: its fight is still to come, or the player doesn't know yet how it ended.
    /// </summary>
    bool HasReward();

    /// <param name="OnLaunched">Called when the player goes to watch.</param>
    void Activate(Action? OnActivated, Action? OnLaunched);

    /// <summary>The seconds until the player can bet again; 0 or less when he can do so now.</summary>
    int GetActionTimeLeft();
}

/// <summary>
/// Takes bets and pays for them. What happened to a bet is kept before the player sees it, so whoever breaks off comes back to it.
/// </summary>
public sealed class GladiatorController : ListeningObject, IGladiatorController
{
    /// <summary>
    /// Its view is null until the window has been loaded, so code that the clock may call before
    /// then has to check for that.
    /// </summary>
    private readonly KeptView<IGladiatorView> window;
    private readonly IGladiatorModel model;
    private readonly IGladiatorStorage storage;
    private readonly IGameServicesProvider services;
    private readonly IAudioPlayer audioPlayer;
    private readonly IMessageDialog messageDialog;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly ILootboxesRepository lootboxesRepository;
    private Action? OnLaunched;
    private SecondHand hand;
    /// <summary>
    /// The fight being worked out, with true for a victory of the attackers. PlaceBet or
    /// ActivateSimulation starts it, and WaitFor clears it so that the next bet gets a fight of its
    /// own.
    /// </summary>
    private Task<bool>? attackersWin;
    /// <summary>
    /// isOpen follows the window, isDeciding lasts from ActivateSimulation until WaitFor has its
    /// result, and isReleased tells a coroutine that outlives the controller to leave the model
    /// alone.
    /// </summary>
    private bool isOpen,
        isDeciding,
        isReleased;

    /// <summary>
    /// The services required here must be registered before the controller is made. Dialogs and the
    /// like are required only when they are used.
    /// </summary>
    public GladiatorController(IGladiatorViewLoader viewLoader, IGladiatorModel model, IGameServicesProvider services)
    {
        (window, this.model, this.services) = (new(viewLoader.LoadView), model, services);
        storage = services.Require<IGladiatorStorage>();
        audioPlayer = services.Require<IAudioPlayer>();
        messageDialog = services.Require<IMessageDialog>();
        (analyticsTracker, lootboxesRepository) = (services.Require<IAnalyticsTracker>(), services.Require<ILootboxesRepository>());
        IClock clock = services.Require<IClock>();
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);
    }

    public event Action? OnGladiatorTimerChanged;

    /// <summary>
    /// A missing view is the sign that the window hasn't been used since this controller was made,
    /// so a bet that is found must come from an earlier visit. Once the view is there the answer is
    /// false, even while a bet is running.
    /// </summary>
    public bool HasReward() => view is null && model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED;

    private IGladiatorView? view => window.view;

    public void Activate(Action? OnActivated, Action? OnLaunched)
    {
        // Kept for Watch, which may run long after this call; each Activate replaces it.
        this.OnLaunched = OnLaunched;
        model.ReplaceUnknown();
        window.Use(
            shown =>
            {
                NoticeFreeBet();
                model.FreeBetTest();
                UpdateView();
                shown.Open();
                isOpen = true;
                OnActivated?.Invoke();
                // STARTED still needs its fight. With any other status but NOT_STARTED the result
                // is already stored, so it is shown without fighting again.
                if (model.GetSessionStatus() == GladiatorSessionStatus.STARTED)
                    GoOnWithBet();
                else if (model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED)
                    ShowResult();
            },
            Connect
        );
    }

    public int GetActionTimeLeft() => model.GetActionTimeLeft();

    protected override void Released() => isReleased = true;

    private void Connect(IGladiatorView loaded)
    {
        loaded.OnViewClosed += () =>
        {
            isOpen = false;
            // A bet may have become free while the window was open, so this is noted on closing as
            // well as on opening.
            NoticeFreeBet();
        };
        loaded.OnBetAction += ChooseStake;
        loaded.OnTeamAction += ChooseSide;
        loaded.OnChestImageAction += () => services.Require<ILootboxInfoProvider>().ShowInfo(model.GetJackpot().reward);
        loaded.OnRequestHeroInfo += ShowAsHeFights;
        loaded.OnRefuseAction += Refuse;
        loaded.OnCollectAction += CollectJackpot;
        loaded.OnWatchAction += () =>
        {
            if (!IsReady())
                return;
            analyticsTracker.TrackEvent("BetWatched");
            PlaceBet(watches: true);
        };
        loaded.OnResultAction += () =>
        {
            if (IsReady())
                PlaceBet(watches: false);
        };
    }

    private void Refuse()
    {
        // The question tells the player how long he will have to wait if he refuses.
        string question = string.Format(
            CultureInfo.InvariantCulture,
            services.Require<IInterpreter>().Translate("arena/ID_GLADIATOR_REFUSE_CONFIRM"),
            new CountDownTimerText(model.restAfterRefusal).value
        );
        services
            .Require<IQuestionDialog>()
            .ShowQuestion(question, yes =>
            {
                // A bet may have become free while he was asked. It would go with them.
                if (!yes || model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED || model.isFreeBetChosen)
                    return;
                model.RefuseSession();
                UpdateView();
            });
    }

    /// <summary>Shows the gladiator's card with his level, health and skills: a player who bets wants to know on whom.</summary>
    private void ShowAsHeFights(string heroId)
    {
        // A repository made for this one hero serves both the card and the greatest health, so
        // that the two agree.
        IHeroesRepository gladiator = DraftedHeroes.Create(
            [heroId],
            services.Require<IHeroesRepository>(),
            services.Require<IConfigsRepository>().GetConfig<IHeroesConfig>("")!,
            services.Require<IHeroCommandsRepository>(),
            services.Require<IHeroesStorage>()
        );
        services
            .Require<IHeroInfoDisplay>()
            .ShowFullInfo(
                new(gladiator.GetHeroBy(heroId)!, new MaxHeroesHealthProvider(gladiator, services.Require<HeroPropertiesHelper>()))
            );
    }

    /// <summary>Whoever has the window before him sees himself that a bet is free.</summary>
    private void NoticeFreeBet()
    {
        // The flag is only ever set here; without a free bet it keeps its value.
        if (model.IsFreeBetAvailable())
            storage.freeBetNotificationShown = true;
    }

    private void TimePassed(int gameTime)
    {
        // The clock may call more often than the display needs; what follows is for a new second.
        if (!hand.MovesTo(gameTime))
            return;
        // FreeBetTest stands first so that it runs each second even without a view; the other way
        // round, && would skip it. The whole window is refreshed only if the test returns true,
        // otherwise just the time.
        if (model.FreeBetTest() && view is not null)
            view.UpdateView(model);
        view?.SetTime(GetActionTimeLeft(), model);
        OnGladiatorTimerChanged?.Invoke();
    }

    /// <summary>
    /// Fills the whole window from the model, for a change of session or of the jar. A mere choice
    /// of stake or side needs only view.UpdateView. Without a view nothing happens, and the timer's
    /// event isn't raised either.
    /// </summary>
    private void UpdateView()
    {
        if (view is null)
            return;
        GladiatorPair pair = model.GetPair()!;
        GladiatorJackpot jackpot = model.GetJackpot();
        view.SetTeams(Find(pair.attacker), Find(pair.defender));
        view.SetJackpotLootbox(lootboxesRepository.GetLootboxResource(lootboxesRepository.GetLootbox(jackpot.reward).type));
        view.SetJackpot(model.GetJackpotValue(), jackpot.value);
        view.UpdateView(model);
        view.SetTime(GetActionTimeLeft(), model);
        OnGladiatorTimerChanged?.Invoke();
    }

    private void ChooseStake(GladiatorBetSelectionStatus chosen)
    {
        if (model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED)
            return;
        // Pressing the chosen stake again takes the choice back. The statuses count stakes from 1
        // and the model from 0, so the status with the value 1 asks for stake 0.
        if (chosen == model.GetBetSelectionStatus())
            model.SetBetSelectionStatus(GladiatorBetSelectionStatus.NONE);
        else if (model.IsBetAvailable((int)chosen - 1))
            model.SetBetSelectionStatus(chosen);
        else
            messageDialog.ShowMessageId("arena/ID_GLADIATOR_NEED_RESOURCES", closedCallback: null);
        view!.UpdateView(model);
        view.SetTime(GetActionTimeLeft(), model);
    }

    private void ChooseSide(GladiatorTeamSelectionStatus chosen)
    {
        // The side is locked once a bet is placed, because ShowResult reads it again to tell on
        // whom the player has bet.
        if (model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED)
            return;
        model.SetTeamSelectionStatus(chosen);
        view!.UpdateView(model);
    }

    /// <summary>
    /// While a bet is running a press is ignored without a word; a choice that isn't complete
    /// brings a message.
    /// </summary>
    private bool IsReady()
    {
        if (model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED)
            return false;
        if (!model.IsReadyForBattle())
            messageDialog.ShowMessageId("arena/ID_GLADIATOR_SELECT_TEAM", closedCallback: null);
        return model.IsReadyForBattle();
    }

    /// <summary>Takes the stake. The fight follows as soon as it is in the jar.</summary>
    private void PlaceBet(bool watches)
    {
        // Index and stake are read before the payment, because Place and its effect use them when
        // the answer comes, after the model has moved on.
        int index = model.stakeIndex;
        IBill stake = model.GetBet()!.GetBillAt(index);
        // A free bet goes straight to Place. Otherwise a failed payment leaves the session as it
        // was, and the player can try again.
        if (model.isFreeBetChosen)
            Place();
        else
            services
                .Require<IInGamePaymentTransaction>()
                .PerformPayment(new SimpleInGamePayment(stake), result =>
                {
                    if (result.success)
                        Place();
                });

        void Place()
        {
            // Must be read before model.PlaceBet, which may itself fill the jar. Only a jar that
            // was full beforehand goes without the effect of the stake flying in.
            bool isFull = model.IsJackpotAvailable();
            model.PlaceBet();
            audioPlayer.PlaySound("store_purchase");
            analyticsTracker.TrackEvent("BetMade", new Dictionary<string, object> { ["betNo"] = index + 1 });
            view!.LockButtons();
            // Starts the fight now, so that it is worked out while the effect plays. For a player
            // who watches none is started; if he closes the window during the effect,
            // ActivateSimulation makes up for it.
            if (!watches)
                attackersWin = Fight();
            string currency = stake.currenciesNames.First();
            if (isFull)
                GoOn();
            else
                view.ShowBetEffect(
                    services.Require<IResourceCollectAnimator>(),
                    services.Require<ICurrencyRepository>().GetCurrencyId(currency),
                    stake.GetCurrencyAmount(currency),
                    index,
                    ShowJar,
                    GoOn
                );
        }

        // Comes after the effect, or at once if the jar was full. If the window was reopened
        // during the effect, GoOnWithBet has taken over: isDeciding is true while it works, and
        // afterwards the status is no longer STARTED.
        void GoOn()
        {
            // The player may have closed the window and opened it again meanwhile, and so have seen the result already.
            if (model.GetSessionStatus() != GladiatorSessionStatus.STARTED || isDeciding)
                return;
            if (watches && isOpen) // who has closed the window meanwhile doesn't want to be led away
                Watch();
            else
                ActivateSimulation();
        }

        void ShowJar()
        {
            view!.SetJackpot(model.GetJackpotValue(), model.GetJackpot().value);
            view.DoBlink();
        }
    }

    /// <summary>Settles a bet of an earlier visit. It sounds as if it were placed again, but costs nothing.</summary>
    private void GoOnWithBet()
    {
        // The coroutine already under way will show the result, so reopening the window needs
        // neither the sound nor a second start.
        if (isDeciding)
            return;
        audioPlayer.PlaySound("store_purchase");
        ActivateSimulation();
    }

    private void Watch()
    {
        // No result is stored here: the status is still STARTED when the fight takes over the
        // screen.
        view!.CloseInstantly();
        OnLaunched?.Invoke();
        services.Require<IGladiatorRegimeStarter>().StartGladiatorRegime(GladiatorFight.SetUp(model.GetPair()!));
    }

    /// <summary>Has the fight decided in the background, for a player who doesn't watch.</summary>
    private void ActivateSimulation()
    {
        // A second coroutine for the same bet would show its result, and pay for it, twice.
        if (isDeciding)
            return;
        isDeciding = true;
        view!.LockButtons();
        // Keeps a fight that PlaceBet has begun. Another would get a new random number and could
        // end differently.
        attackersWin ??= Fight();
        services.Require<ICoroutineStarter>().StartCoroutine(WaitFor(attackersWin), null);
    }

    private Task<bool> Fight() => GladiatorFight.AttackersWin(model.GetPair()!, services.Require<IRandom<int>>().Range(0, int.MaxValue));

    private IEnumerator WaitFor(Task<bool> fight)
    {
        // A fight that ended during the effect needs no waiting dialog, which would only flash up.
        if (!fight.IsCompleted)
        {
            IWaitDialog waitDialog = services.Require<IWaitDialog>();
            waitDialog.Open();
            yield return WorkTime.Until(() => fight.IsCompleted);
            waitDialog.Close();
        }
        (isDeciding, attackersWin) = (false, null);
        // The status is still STARTED, so the next Activate finds the bet and has it fought anew.
        if (isReleased)
            yield break; // the bet waits for the next visit
        // The fight is complete, so Result doesn't block; if it has failed, this throws before a
        // result is stored. The status has to be set before isWon is asked about this fight.
        model.SetSessionStatus(fight.Result ? GladiatorSessionStatus.ATTACKERS_WON : GladiatorSessionStatus.DEFENDERS_WON);
        analyticsTracker.TrackEvent(model.isWon ? "BetWin" : "BetLose");
        ShowResult();
    }

    /// <summary>
    /// Shows the side on which the player bet, whether it won or lost, and not simply the winner.
    /// </summary>
    private void ShowResult()
    {
        GladiatorPair pair = model.GetPair()!;
        services
            .Require<IVictoryController>()
            .Activate(
                Find(model.GetTeamSelectionStatus() == GladiatorTeamSelectionStatus.ATTACKERS ? pair.attacker : pair.defender),
                model.isWon,
                OnVictoryViewClosed
            );
    }

    private void OnVictoryViewClosed()
    {
        // After a victory StartSession is handed over as the granted callback, so the old result
        // stays in the model until the reward is given. Started earlier, the new session would
        // replace the bet that is still to be paid.
        if (model.isWon)
        {
            services
                .Require<IRewardsModel>()
                .ActivateFor(
                    model.GetBetIncome(),
                    Placement.None,
                    "arena/ID_GLADIATOR_REWARD_TITLE",
                    granted: model.StartSession,
                    closed: UpdateView
                );
            return;
        }
        model.StartSession();
        UpdateView();
        messageDialog.ShowMessageId("arena/ID_GLADIATOR_YOU_LOSE", closedCallback: null);
    }

    /// <summary>Gives the player the jackpot's chest and empties the jar, before the chest is opened on the screen.</summary>
    private void CollectJackpot()
    {
        // The jar can be emptied only between two bets and only when its jackpot has been reached.
        if (model.GetSessionStatus() != GladiatorSessionStatus.NOT_STARTED || !model.IsJackpotAvailable())
            return;
        // Read before the jar is emptied, since the reward and the level are still needed
        // afterwards.
        GladiatorJackpot jackpot = model.GetJackpot();
        lootboxesRepository.AddPendingLootbox(jackpot.reward);
        model.CollectJackpot();
        analyticsTracker.TrackEvent("BetPrize", new Dictionary<string, object> { ["jackpotLevel"] = jackpot.level });
        UpdateView();
        services.Require<ILootboxesModel>().OpenLootbox(lootboxesRepository.GetLootbox(jackpot.reward).type);
    }

    /// <summary>
    /// OfType drops the nulls of heroes whom the repository doesn't know: of three ids with one
    /// unknown, two heroes remain. The search runs only when the result is enumerated.
    /// </summary>
    private IEnumerable<IHero> Find(IEnumerable<string> team) =>
        team.Select(services.Require<IHeroesRepository>().GetHeroBy).OfType<IHero>();
}
