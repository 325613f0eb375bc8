/*
 * Runs the screen where the player puts a team together, standing between a model that keeps the
 * team and a view that shows it. Activate opens the window; view events then arrive in the
 * UserWants methods, which ask the model first and change the view only if it agrees. Starting
 * goes through the check for a full team, an offer to heal the wounded and the subclass's
 * StartBattle. The model's OnBattleConfirmed then closes the window and calls
 * AfterBattleConfirmed. If the window closes without that confirmation, the callback given to
 * Activate is called instead.
 */
using Viruzurive.BattleScene;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>Tells lessons what happens on the screen where the player chooses his team.</summary>
public interface IPrepareForBattleStatusProvider
{
    event Action OnPickFullTeam;
    event Action OnBattleConfirmed;
    event Action<string> OnHeroAddedToAttackTeam;

    bool fullTeamPicked { get; }
    bool startBattleOnlyWithFullTeam { set; }
}

/// <summary>Leads from a screen with heroes to a battle. Whatever is called off on the way changes nothing.</summary>
public abstract class PrepareForBattleController<TModel, TView> : ListeningObject, IPrepareForBattleStatusProvider
    where TModel : IPrepareForBattleModel
    where TView : class, IPrepareForBattleView
{
    private const int TeamPlaces = 3;

    private readonly KeptView<TView> window;
    private readonly IHeroInfoDisplay heroInfoDisplay;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly IDamagedHeroesHealer attackTeamHealer;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// True from each Activate until the battle is confirmed. ViewClosed reads it to tell a player
    /// who left from one who went to fight.
    /// </summary>
    private bool viewCancelled = true;
    private Action? closedCallback;

    protected PrepareForBattleController(
        TModel model,
        IPrepareForBattleViewLoader<TView> viewLoader,
        IMessageDialog messageDialog,
        IHeroInfoDisplay heroInfoDisplay,
        IInGamePaymentTransaction paymentTransaction,
        IDamagedHeroesHealer attackTeamHealer,
        IAudioPlayer audioPlayer,
        IHeroesUnlocker heroesUnlocker
    )
    {
        (this.model, window, this.messageDialog, this.heroInfoDisplay) = (model, new(viewLoader.LoadView), messageDialog, heroInfoDisplay);
        (this.paymentTransaction, this.attackTeamHealer, this.audioPlayer) = (paymentTransaction, attackTeamHealer, audioPlayer);
        Listen(() => model.OnHeroHealthChanged += HeroHealthChanged, () => model.OnHeroHealthChanged -= HeroHealthChanged);
        Listen(
            () => model.OnHeroHealthRestoreTimeChanged += HeroHealthRestoreTimeChanged,
            () => model.OnHeroHealthRestoreTimeChanged -= HeroHealthRestoreTimeChanged
        );
        Listen(() => model.OnHeroAvatarChanged += HeroAvatarChanged, () => model.OnHeroAvatarChanged -= HeroAvatarChanged);
        Listen(() => model.OnHeroLevelChanged += HeroLevelChanged, () => model.OnHeroLevelChanged -= HeroLevelChanged);
        Listen(() => model.OnBattleConfirmed += BattleConfirmed, () => model.OnBattleConfirmed -= BattleConfirmed);
        Listen(() => heroesUnlocker.OnHeroUnlocked += NewHeroUnlocked, () => heroesUnlocker.OnHeroUnlocked -= NewHeroUnlocked);
    }

    public event Action? OnPickFullTeam;
    public event Action? OnBattleConfirmed;
    public event Action<string>? OnHeroAddedToAttackTeam;

    /// <summary>
    /// Counts the heroes in the model's team, so it is right even while no view is loaded. Two
    /// heroes give false, three give true.
    /// </summary>
    public virtual bool fullTeamPicked => model.GetAttackTeam().Count == TeamPlaces;
    public virtual bool startBattleOnlyWithFullTeam { get; set; }

    protected TView? view => window.view;
    protected TModel model { get; }
    protected IMessageDialog messageDialog { get; }
    protected virtual bool canHealHeroes => true;
    protected virtual bool allowInventoryUse => true;
    protected abstract bool canChangeTeam { get; }

    /// <param name="cancelledCallback">Called when the player leaves without a battle.</param>
    public void Activate(Action? cancelledCallback)
    {
        (viewCancelled, closedCallback) = (true, cancelledCallback);
        window.Use(ShowView, Connect);
    }

    /// <summary>
    /// Rebuilds the heroes and the team from the model, so it can be called at any time and does
    /// nothing without a view. Level changes and newly unlocked heroes come here too, as either can
    /// alter the whole list.
    /// </summary>
    public void UpdateAttackTeamView()
    {
        if (view is null)
            return;
        view.ClearAttackTeam();
        int order = 1;
        foreach (IHero hero in model.GetUserHeroes())
        {
            // The avatar of the active skin comes first, and the hero's own avatar is used if the
            // model has none. Places in the list count from 1.
            view.SetPortraitForUserHero(
                hero.id,
                model.GetHeroMiniAvatar(hero.id) ?? hero.miniAvatarResource,
                model.GetHeroLocked(hero.id),
                order++
            );
            view.SetHeroTitle(hero.id, NameOf(hero), hero.currentLevel, model.IsAtLimit(hero.id));
            view.SetUserHeroHealth(hero.id, HealthOf(hero.id));
        }
        // Only the view is filled here. The ids are in the model's team already, so
        // AddHeroToAttackTeam of this class would be wrong: it would try to add them again.
        foreach (string id in model.GetAttackTeam())
            view.AddHeroToAttackTeam(id);
    }

    /// <summary>Sets up a view that has just been loaded. Called once for each view.</summary>
    protected virtual void DoLoadedViewCustomSetup(TView view) { }

    /// <summary>Sets up the view each time the screen opens; called before and after the team is shown.</summary>
    protected virtual void DoCustomViewSetup(TView view) { }

    protected abstract void SetupCustomViewParameters(TView view);

    protected virtual void HandleHeroHealedEvent(string heroId, IPaymentTransactionResult paymentResult) { }

    protected virtual void HandleAllHeroesHealedEvent(IDamagedHeroesHealingResult result) { }

    protected virtual void HandleStartWithNotFullTeam() { }

    /// <param name="validatedCallback">Called with whether the hero may come along.</param>
    protected virtual void ValidateHeroForAttackTeam(string heroId, Action<bool> validatedCallback) => validatedCallback(true);

    protected abstract void StartBattle();

    /// <summary>
    /// Goes on after the battle was confirmed. It has to lead to the model's <see cref="IPrepareForBattleModel.LoadBattle"/>.
    /// </summary>
    protected abstract void AfterBattleConfirmed();

    /// <summary>
    /// The model decides, and a refusal leaves view, sound and events untouched. Listeners hear of
    /// the single hero before they hear that the team is full, and by then model and view both hold
    /// him.
    /// </summary>
    protected void AddHeroToAttackTeam(string heroId)
    {
        if (!model.TryAddHeroToAttackTeam(heroId))
            return;
        view?.AddHeroToAttackTeam(heroId);
        audioPlayer.PlaySound("set_hero_to_cell");
        ShowWhetherToStart();
        OnHeroAddedToAttackTeam?.Invoke(heroId);
        if (fullTeamPicked)
            OnPickFullTeam?.Invoke();
    }

    /// <summary>
    /// Nothing here removes these handlers, so this must run once for each loaded view. A second
    /// run on the same view would make each click count twice.
    /// </summary>
    private void Connect(TView loaded)
    {
        loaded.OnShowHeroInfo += UserWantsHeroInfo;
        loaded.OnShowMercenaryInfo += UserWantsMercenaryInfo;
        loaded.OnHideHeroInfo += heroInfoDisplay.HideShortInfo;
        loaded.OnHeroDoubleClicked += UserWantsHeroToAttack;
        loaded.OnRemoveAttackHero += UserWantsRemoveAttackHero;
        loaded.OnStartBattle += UserWantsStartBattle;
        loaded.OnViewClosed += ViewClosed;
        // Reset before the custom setup, so that a subclass can switch the rule on there without
        // losing it again.
        startBattleOnlyWithFullTeam = false;
        DoLoadedViewCustomSetup(loaded);
    }

    private void ShowView(TView shown)
    {
        // Runs before the heroes are filled in, while SetupCustomViewParameters runs after them. A
        // subclass that needs the portraits in place has to use the latter.
        DoCustomViewSetup(shown);
        UpdateAttackTeamView();
        SetupCustomViewParameters(shown);
        shown.ClearDefendersPortraits();
        foreach ((int index, IHero hero) in model.GetDefenders().Index())
        {
            // The portrait has to be set before the title, because the view finds a defender's
            // title by the id that this call stores.
            shown.SetDefenderPortraitAt(index, hero.id, hero.miniAvatarResource);
            shown.SetHeroTitle(hero.id, NameOf(hero), hero.currentLevel);
        }
        ShowWhetherToStart();
        shown.UnlockMercenariesControls(model.mercenariesUnlocked);
        shown.Open();
    }

    /// <summary>
    /// Takes one of three ways once the hero is found valid. If he can be healed and has a price,
    /// payment is offered first; if he can't and his health is 0, a message refuses him; otherwise
    /// he joins at once.
    /// </summary>
    private void UserWantsHeroToAttack(string heroId) => ValidateHeroForAttackTeam(heroId, valid =>
        {
            if (!valid)
                return;
            IHeroesHealthProvider health = model.GetHeroesHealthProvider();
            if (health.CanHealHero(heroId) && health.GetHeroHealPrice(heroId) is { } price)
                paymentTransaction.PerformPayment(price, result =>
                {
                    if (result.success)
                    {
                        // The subclass is told before HealHero is called, so it can still read the
                        // health that the hero had when the payment was made.
                        HandleHeroHealedEvent(heroId, result);
                        health.HealHero(heroId);
                        audioPlayer.PlaySound("heal_hero_battle");
                    }
                    // Runs after a failed payment too, so a wounded hero can join unhealed. For a
                    // fallen one the model still has the last word in TryAddHeroToAttackTeam.
                    AddHeroToAttackTeam(heroId);
                });
            else if (health.GetHeroHealth(heroId) == 0)
                messageDialog.ShowMessageId("default/ID_DEAD_HERO_USAGE_DENIED", closedCallback: null);
            else
                AddHeroToAttackTeam(heroId);
        });

    private void UserWantsRemoveAttackHero(string heroId)
    {
        // The order matters: with a fixed team the model isn't asked at all, so the hero stays in
        // both model and view.
        if (!canChangeTeam || !model.RemoveHeroFromAttackTeam(heroId))
            return;
        view?.RemoveHeroFromAttackTeam(heroId);
        ShowWhetherToStart();
    }

    /// <summary>
    /// Shows the active skin in place of the hero, and nothing if the model finds none. Defenders
    /// come this way as well, so bots get no skin change, reroll or level up.
    /// </summary>
    private void UserWantsHeroInfo(string heroId, Alignment screenSide)
    {
        if (model.GetHeroActiveSkin(heroId) is not { } hero)
            return;
        heroInfoDisplay.ShowShortInfo(
            new(
                hero,
                model.GetHeroesHealthProvider(),
                allowInventoryUse,
                heroIsMercenary: false,
                allowSkinsChange: !hero.isBot && canChangeTeam,
                screenSide,
                singleMode: false,
                rerollAvailable: !hero.isBot,
                levelUpAvailable: !hero.isBot
            )
        );
    }

    /// <summary>
    /// Looks the hero up by his own id without asking for a skin, and offers none of the changes
    /// that the player's own heroes allow.
    /// </summary>
    private void UserWantsMercenaryInfo(string heroId, Alignment screenSide)
    {
        if (model.GetHeroBy(heroId) is not { } hero)
            return;
        heroInfoDisplay.ShowShortInfo(
            new(
                hero,
                model.GetHeroesHealthProvider(),
                allowInventoryUse,
                heroIsMercenary: true,
                allowSkinsChange: false,
                screenSide,
                singleMode: false,
                rerollAvailable: false,
                levelUpAvailable: false
            )
        );
    }

    private void UserWantsStartBattle()
    {
        if (startBattleOnlyWithFullTeam && !fullTeamPicked)
        {
            HandleStartWithNotFullTeam();
            return;
        }
        // Copied into an array because the healer gets the same heroes that were counted here,
        // even if the team's health changes meanwhile.
        IHero[] wounded = [.. model.GetAttackTeamDamagedHeroes()];
        if (!canHealHeroes || wounded.Length == 0)
        {
            StartBattle();
            return;
        }
        audioPlayer.PlaySound("open_heal_battle");
        attackTeamHealer.HealHeroes(wounded, result =>
        {
            // Without healing the battle doesn't start and the window stays open. This differs
            // from adding a single hero, who joins even if his payment fails.
            if (!result.success)
                return;
            HandleAllHeroesHealedEvent(result);
            StartBattle();
        });
    }

    private void BattleConfirmed()
    {
        // Has to be cleared before the view closes. Closing can lead to ViewClosed, which would
        // otherwise call the callback for a player who left without a battle.
        viewCancelled = false;
        OnBattleConfirmed?.Invoke();
        view?.CloseInstantly();
        AfterBattleConfirmed();
    }

    private void ViewClosed()
    {
        Action? cancelled = viewCancelled ? closedCallback : null;
        // Emptied before the call, so the callback runs at most once for each Activate. It may
        // even call Activate itself, and the new callback isn't wiped afterwards.
        closedCallback = null;
        cancelled?.Invoke();
    }

    /// <summary>
    /// The view wants a share of the full health, not points, so the given number is passed over
    /// and HealthOf reads both values from the provider.
    /// </summary>
    private void HeroHealthChanged(IHero hero, int health) => view?.SetUserHeroHealth(hero.id, HealthOf(hero.id));

    private void HeroHealthRestoreTimeChanged(IHero hero, int timeLeft) => view?.SetUserHeroHealthRestoreTime(hero.id, timeLeft);

    private void HeroAvatarChanged(string heroId, IHeroResource avatar) => view?.UpdatePortraitForUserHero(heroId, avatar);

    /// <summary>A level can be had from the hero's card, which opens above this screen.</summary>
    private void HeroLevelChanged(IHero hero) => UpdateAttackTeamView();

    private void NewHeroUnlocked(string heroId) => UpdateAttackTeamView();

    /// <summary>
    /// One hero is enough for the button. The stricter rule of a full team is checked only when it
    /// is pressed, in UserWantsStartBattle.
    /// </summary>
    private void ShowWhetherToStart() => view?.LetStartBattle(model.GetAttackTeam().Count > 0);

    protected static string NameOf(IHero hero) => hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId;

    /// <summary>
    /// Gives the share of health left, so 30 of 120 is .25. Without the cast the division would be
    /// between integers and give 0 for each wounded hero.
    /// </summary>
    private float HealthOf(string heroId)
    {
        IHeroesHealthProvider health = model.GetHeroesHealthProvider();
        return health.GetHeroHealth(heroId) / (float)health.GetHeroMaxHealth(heroId);
    }
}
