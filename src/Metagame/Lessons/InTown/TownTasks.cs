/*
 * Provides the lesson steps for the town screen, in three kinds. The waiting tasks subscribe to a
 * signal in HandleUserActions and complete when it comes. The check tasks only supply holds and
 * pass the step to continue at to their base class. The plain tasks act at once, on the heroes'
 * health, the healing settings or the course of the lesson, and have to call Complete themselves.
 * Parameters are taken apart in the field initializers, so malformed ones throw when the task is
 * created and not when the step begins.
 */
using System.Globalization;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Equipment.List;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <param name="parameters">What the building does, as in <see cref="CityBuilderAction"/>.</param>
[TutorialTask("City Builder", "Activate Building")]
public sealed class ActivateCityBuilderActionTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    private readonly ICityBuilderActionActivationHandler activationHandler = services.Require<ICityBuilderActionActivationHandler>();
    /// <summary>
    /// Case doesn't matter: "quest" and "Quest" give the same action. A name that the enum doesn't
    /// know throws.
    /// </summary>
    private readonly CityBuilderAction targetAction = Enum.Parse<CityBuilderAction>(parameters, ignoreCase: true);

    public override void HandleUserActions() =>
        WaitFor(() => activationHandler.OnActionActivated += CompleteFor, () => activationHandler.OnActionActivated -= CompleteFor);

    /// <summary>
    /// Other actions leave the step waiting, so the player may open other buildings on the way.
    /// </summary>
    private void CompleteFor(CityBuilderAction action)
    {
        if (action == targetAction)
            Complete();
    }
}

[TutorialTask("City Builder", "Click Hero Group")]
public sealed class ClickHeroGroupButtonTask(IGameServicesProvider services) : WaitingTask
{
    private readonly ICityBuilderGroupButtonsHandler groups = services.Require<ICityBuilderGroupButtonsHandler>();

    /// <summary>
    /// Only a click after the step has begun counts, because no earlier state is asked.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(() => groups.OnHeroGroupClicked += Complete, () => groups.OnHeroGroupClicked -= Complete);
}

[TutorialTask("City Builder", "Click War Group")]
public sealed class ClickWarGroupButtonTask(IGameServicesProvider services) : WaitingTask
{
    private readonly ICityBuilderGroupButtonsHandler groups = services.Require<ICityBuilderGroupButtonsHandler>();

    /// <summary>
    /// Uses the same handler as the step for the hero group but another signal, so a click on the
    /// hero group doesn't complete this step.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(() => groups.OnWarGroupClicked += Complete, () => groups.OnWarGroupClicked -= Complete);
}

[TutorialTask("City Builder", "Click Inventory")]
public sealed class ClickInventoryTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IInventoryClickHandler inventories = services.Require<IInventoryClickHandler>();

    /// <summary>
    /// The signal is wired straight to Complete without a filter, so the step can't ask for a
    /// certain item.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(() => inventories.OnInventoryClicked += Complete, () => inventories.OnInventoryClicked -= Complete);
}

[TutorialTask("City Builder", "Start Warmode")]
public sealed class StartWarmodeRegimeTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IWarmodeRegimeStarter warmode = services.Require<IWarmodeRegimeStarter>();

    /// <summary>
    /// Waits for the next start and doesn't ask whether the mode is already running.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(() => warmode.OnWarmodeRegimeStarted += Complete, () => warmode.OnWarmodeRegimeStarted -= Complete);
}

[TutorialTask("City Builder", "Wait City Builder Activated")]
public sealed class WaitCityBuilderIsActivatedTask(IGameServicesProvider services) : WaitingTask
{
    private readonly ICityBuilderStatusProvider cityBuilderStatusProvider = services.Require<ICityBuilderStatusProvider>();

    public override void HandleUserActions()
    {
        // In a town that is already active the start has passed, and waiting for another one could
        // hold the lesson here.
        if (cityBuilderStatusProvider.activated)
            Complete();
        else
            WaitFor(() => cityBuilderStatusProvider.OnStarted += Complete, () => cityBuilderStatusProvider.OnStarted -= Complete);
    }

    /// <summary>Nothing is undone: a player who returns to this step has already seen the town.</summary>
    public override void Revert() => completed = true;
}

/// <param name="parameters">The step at which the lesson continues when no chest waits.</param>
[TutorialTask("City Builder", "Check Warmode Chest")]
public sealed class CheckAvailableWarmodeChests(IGameServicesProvider services, string parameters) : CheckTask(services, parameters)
{
    private readonly ILootboxesRepository lootboxes = services.Require<ILootboxesRepository>();

    /// <summary>
    /// With 0 pending chests the lesson continues at the other step; with 1 or more it goes on to
    /// the chest.
    /// </summary>
    protected override bool holds => lootboxes.pendingLootboxesTotal < 1;
}

/// <param name="parameters">"slot,hero,step": the lesson continues at the step if the hero already wears something in the slot.</param>
[TutorialTask("City Builder", "Check Inventory Slot")]
public sealed class CheckInventorySlotAlreadyBusyTask(IGameServicesProvider services, string parameters)
    : CheckTask(services, parameters.Split(',')[2])
{
    private readonly IHeroesStorage heroesStorage = services.Require<IHeroesStorage>();
    /// <summary>
    /// "2,knight,9" gives slot 2 and the hero "knight", while "9" goes to the base class as the
    /// step. All three pieces are needed, and the slot has to be a whole number.
    /// </summary>
    private readonly int slotNumber = int.Parse(parameters.Split(',')[0], CultureInfo.InvariantCulture);
    private readonly string heroId = parameters.Split(',')[1];

    /// <summary>
    /// The slot is judged by the length of the returned text: an empty one means that nothing is
    /// worn there.
    /// </summary>
    protected override bool holds => heroesStorage.GetInventory(heroId, slotNumber).Length > 0;
}

/// <param name="parameters">Two steps: the one for when a hero is waiting, and the one for when none is.</param>
[TutorialTask("City Builder", "View Unlocked Hero")]
public sealed class ViewUnlockedHeroTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly IWidgetsStatusProvider widgetsStatusProvider = services.Require<IWidgetsStatusProvider>();
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();
    /// <summary>
    /// With "3,8" the lesson continues at "3" if a hero is waiting and at "8" if not. Both pieces
    /// are needed.
    /// </summary>
    private readonly string firstPassNextTutorialStep = parameters.Split(',')[0],
        defaultPassNextTutorialStep = parameters.Split(',')[1];

    public override void HandleUserActions()
    {
        // A WaitDialog on top of the other widgets is the sign of a waiting hero. One that is
        // covered by another widget counts as none.
        tutorialSkipHandler.SkipToStep(
            widgetsStatusProvider.topWidget is WaitDialog ? firstPassNextTutorialStep : defaultPassNextTutorialStep
        );
        // Comes after the jump, so that the target is already set when this step ends.
        Complete();
    }
}

[TutorialTask("City Builder", "Check If Tower Already Played")]
public sealed class CheckIfTowerAlreadyPlayed(IGameServicesProvider services) : TutorialTask
{
    private readonly ITowerStorage storage = services.Require<ITowerStorage>();
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();

    public override void HandleUserActions()
    {
        // While firstTower is true the lesson goes on. Once it is false, the lesson goes on only
        // for a started tower at level 0; a tower that isn't started, or is at level 1 or higher,
        // finishes the scenario.
        if (!storage.firstTower && (!storage.isTowerStarted || storage.towerLevel >= 1))
            tutorialSkipHandler.FinishScenario("TOWER_REGIME");
        // Called in both cases, so the step also ends when the scenario has just been finished.
        Complete();
    }
}

/// <param name="parameters">"lesson,province": the lesson is over for whoever owns the province.</param>
[TutorialTask("City Builder", "Check Province Owned")]
public sealed class CheckIsProvinceOwned(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();
    /// <summary>
    /// The name comes from the parameters, so the finished lesson may be a different one from the
    /// lesson that holds this step.
    /// </summary>
    private readonly string completeScenarioName = parameters.Split(',')[0];
    private readonly int provinceId = int.Parse(parameters.Split(',')[1], CultureInfo.InvariantCulture);

    public override void HandleUserActions()
    {
        // Asked once, when the step runs. A province that is won later doesn't end the lesson
        // through this step.
        if (storage.GetProvinceBelongToUser(provinceId, 0))
            tutorialSkipHandler.FinishScenario(completeScenarioName);
        Complete();
    }
}

[TutorialTask("City Builder", "Heal Heroes")]
public sealed class HealHeroesTask(IGameServicesProvider services) : TutorialTask
{
    /// <summary>
    /// A marker that is stored in place of an amount, so the task needn't know any hero's maximum.
    /// </summary>
    private const int FullHealth = -1;

    private readonly IHeroesRepository heroes = services.Require<IHeroesRepository>();
    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();

    public override void HandleUserActions()
    {
        // Only unlocked heroes are healed. If there are none, the step just completes.
        foreach (IHero hero in heroes.unlockedUserHeroes)
            storage.SetHeroHealth(hero.id, FullHealth);
        Complete();
    }
}

/// <param name="parameters">Whether healing is free from now on: "true" or "false".</param>
[TutorialTask("City Builder", "Set Heal For Free ")]
public sealed class SetHealForFreeTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    /// <summary>
    /// The identity picks the provider for the war mode. SetMaxDurationHealHeroesTask uses the same
    /// one, and the two have to stay alike if price and duration are to belong together.
    /// </summary>
    private readonly IHealingPriceController price = services.Require<IHealingPriceController>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
    /// <summary>
    /// Accepts "true" and "false" in any case; "1" or an empty text throws.
    /// </summary>
    private readonly bool freeHeal = bool.Parse(parameters);

    public override void HandleUserActions()
    {
        // The task doesn't take this back when the step ends. A lesson that makes healing free
        // needs another step with "false" to end that.
        price.SetHealForFree(freeHeal);
        Complete();
    }
}

/// <param name="parameters">The longest time that healing takes from now on, in seconds.</param>
[TutorialTask("City Builder", "Set Heal Duration")]
public sealed class SetMaxDurationHealHeroesTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly IHealingDurationController duration = services.Require<IHealingDurationController>(
        SubsystemIdentity.WARMODE_HEALTH_PROVIDER
    );
    private readonly int maxHealDuration = int.Parse(parameters, CultureInfo.InvariantCulture);

    public override void HandleUserActions()
    {
        // With "90" healing takes a minute and a half at most. Like the free healing, the limit
        // isn't reset by the task itself.
        duration.SetMaxHealDuration(maxHealDuration);
        Complete();
    }
}
