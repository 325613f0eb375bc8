/*
 * Guides the player from a chosen province to the battle for it or, where nobody defends it,
 * straight to owning it. SetVictimProvince has to come first, because the model throws when asked
 * about a province it doesn't have. The base class runs the preparation, and the overrides here
 * fill the view and add mercenaries, healing statistics and boosters. After confirmation the
 * battle loads at once or waits for OnStartBattle from the boosters controller. Changes of
 * mercenary and finished buildings refresh the view if there is one.
 */
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>Leads from a province of the map to the battle for it.</summary>
public sealed class AttackController : PrepareForBattleController<IAttackModel, IAttackView>, IAttackController
{
    private readonly IBoostersController boostersController;
    private readonly IAdventureParticipant? adventureParticipant;
    private readonly IAnalyticsTracker analyticsTracker;

    /// <param name="adventureParticipant">None where adventures aren't loaded.</param>
    public AttackController(
        IAttackModel model,
        IAttackViewLoader viewLoader,
        IMessageDialog messageDialog,
        IHeroInfoDisplay heroInfoDisplay,
        IInGamePaymentTransaction paymentTransaction,
        IDamagedHeroesHealer attackTeamHealer,
        IAudioPlayer audioPlayer,
        IHeroesUnlocker heroesUnlocker,
        IBoostersController boostersController,
        IAdventureParticipant? adventureParticipant,
        IAnalyticsTracker analyticsTracker,
        ICityBuildingStructure houses
    )
        : base(model, viewLoader, messageDialog, heroInfoDisplay, paymentTransaction, attackTeamHealer, audioPlayer, heroesUnlocker)
    {
        this.boostersController = boostersController;
        this.adventureParticipant = adventureParticipant;
        this.analyticsTracker = analyticsTracker;
        // Named methods are used and not lambdas, so that the removal matches the handler that was
        // added.
        Listen(
            () => boostersController.OnStartBattle += ApplyBoostersAndLoadBattle,
            () => boostersController.OnStartBattle -= ApplyBoostersAndLoadBattle
        );
        Listen(() => model.OnMercenarySelected += MercenaryChanged, () => model.OnMercenarySelected -= MercenaryChanged);
        Listen(() => houses.OnBuildingUpgradeFinished += HouseFinished, () => houses.OnBuildingUpgradeFinished -= HouseFinished);
    }

    protected override bool canChangeTeam => true;

    /// <summary>
    /// Also drops the boosters chosen for the former province.
    /// </summary>
    public void SetVictimProvince(IVictimProvince province) => model.SetProvince(province);

    /// <summary>
    /// Adds handlers, so it must run once for a view; the two setups below only set data and can be
    /// repeated.
    /// </summary>
    protected override void DoLoadedViewCustomSetup(IAttackView view)
    {
        view.OnSelectMercenary += model.SelectMercenaries;
        // The hero joins the team only when the model calls back, which it does after a successful
        // payment.
        view.OnUseMercenary += () => model.UseMercenary(AddHeroToAttackTeam);
    }

    protected override void DoCustomViewSetup(IAttackView view)
    {
        // A mercenary may have been chosen while there was no view to tell, so his portrait is put
        // in here. While nobody is chosen both values are null and the pattern fails.
        if (model.GetSelectedMercenaryData() is ({ } heroId, { } avatar))
            MercenaryChanged(heroId, avatar);
    }

    protected override void SetupCustomViewParameters(IAttackView view)
    {
        view.FillWith(model.provinceInfo);
        view.ShowReward(model.rewardInfo, model.lackOfRoom);
    }

    protected override void ValidateHeroForAttackTeam(string heroId, Action<bool> validatedCallback)
    {
        // Without adventures the comparison gives false, so no hero counts as away.
        bool isAway = adventureParticipant?.Is(heroId) == true;
        if (isAway)
            messageDialog.ShowMessageId("adventures/ID_HERO_SELECTED_FOR_ADVENTURE", closedCallback: null);
        // Called for both answers, and without waiting for the message to be closed.
        validatedCallback(!isAway);
    }

    protected override void HandleHeroHealedEvent(string heroId, IPaymentTransactionResult paymentResult) =>
        TrackHealing(paymentResult.spentCurrencies);

    protected override void HandleAllHeroesHealedEvent(IDamagedHeroesHealingResult result) => TrackHealing(result.spentResources);

    protected override void StartBattle()
    {
        // Defenders unknown to the hero repository aren't counted, so a province whose defenders
        // are all unknown is also taken without a battle.
        if (model.GetDefenders().Any())
        {
            model.StartBattle();
            return;
        }
        view?.Close();
        model.OccupyProvince();
    }

    protected override void AfterBattleConfirmed()
    {
        // Activate only opens the choice of boosters; the battle is then loaded by
        // ApplyBoostersAndLoadBattle.
        if (boostersController.CanBeActivatedForProvince(model.provinceId))
            boostersController.Activate();
        else
            model.LoadBattle();
    }

    private void ApplyBoostersAndLoadBattle(IBoostersPack pack)
    {
        // The pack has to be in the model before the battle starts loading.
        model.ApplyBoostersPack(pack);
        model.LoadBattle();
    }

    /// <summary>The stores may have more room for what the victory brings, and a hero may rise higher.</summary>
    private void HouseFinished(ICityBuilding house)
    {
        if (view is not { } shown)
            return;
        // The team and the reward are refreshed separately, since SetupCustomViewParameters covers
        // only the province and what it brings.
        UpdateAttackTeamView();
        SetupCustomViewParameters(shown);
    }

    private void MercenaryChanged(string heroId, IHeroResource avatar)
    {
        view?.SetMercenaryPortrait(heroId, avatar);
        // The portrait comes with the event, but name and level need the hero himself; without him
        // the old title stays.
        if (model.GetHeroBy(heroId) is { } hero)
            view?.SetHeroTitle(heroId, NameOf(hero), hero.currentLevel);
    }

    private void TrackHealing(IBill? spent)
    {
        // Only the first amount of the bill is looked at. Healing that cost nothing sends no
        // event, while 50 is sent as goldSpent 50.
        if (spent.FirstAmount() is > 0 and int amount)
            analyticsTracker.TrackEvent("WarmodeHeal", new Dictionary<string, object> { ["goldSpent"] = amount });
    }
}
