/*
 * Connects the war mode's view to its model: touches in the view become calls on the model or on
 * the helper controllers, and the model's changes of owner and income go back to the view. It also
 * plays an enemy's arrival and conquest, locking the input for the animation and going on from its
 * callback. The helper controllers come through setters after construction. Activate fills and
 * opens the map; ActivateWarmode brings the buttons up to date and raises OnStarted.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Warmode.ArmyInfo;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Tells that the player has seen all announcements and can use the map.</summary>
public interface IWarmodeStarted
{
    void ActivateWarmode();
}

public interface IWarmodeStatusProvider
{
    /// <summary>
    /// Raised at the end of ActivateWarmode, when the buttons are already up to date.
    /// </summary>
    event Action OnStarted;
}

/// <summary>Plays the arrival of an army.</summary>
public interface IEnemyArmiesAppearanceController
{
    void ShowEnemyArmyAnimationAt(int provinceId, Action? animationFinishedCallback);
}

/// <summary>Plays how an army takes a province from the player.</summary>
public interface IEnemyArmyAttackController
{
    void ShowArmyAttack(int victimProvinceId, Action? attackFinishedCallback);
}

/// <summary>Binds the campaign's screen to its model, and plays what an enemy does on it.</summary>
public sealed class WarmodeController
    : ConquestMapController<IWarmodeModel, IWarmodeView>,
        IEnemyArmiesAppearanceController,
        IEnemyArmyAttackController,
        IWarmodeStarted,
        IWarmodeStatusProvider
{
    private const int MostWithoutButton = 6; // so many one gathers by hand

    private readonly IInterpreter interpreter;
    private readonly IInputBlocker inputBlocker;
    /// <summary>
    /// This and the next two stay null until their setters run; touches meant for them do nothing
    /// until then.
    /// </summary>
    private IArmyInfoController? armyInfoController;
    private ISpellBookController? spellBookController;
    private IX2ExpAnnouncementController? x2ExpAnnouncementController;

    public WarmodeController(IWarmodeModel model, IWarmodeView view, IInterpreter interpreter, IInputBlocker inputBlocker)
        : base(model, view)
    {
        (this.interpreter, this.inputBlocker) = (interpreter, inputBlocker);
        view.OnProvinceArmyTouched += ProvinceArmyTouched;
        view.OnProvinceResourceTouched += model.CollectResource;
        view.OnResourcesTouched += model.ActivateResourcesInfo;
        view.OnSpellBookTouched += ShowSpellBook;
        view.OnPvPModeActivated += model.ActivatePvPMode;
        view.OnCollectAllResources += model.CollectAllResource;
        view.OnExitChapter += model.ExitChapter;
        view.OnX2ExpTouched += X2ExpTouched;
        // These two are taken off again in OnViewDestroyed; otherwise the model would go on
        // calling a view that is gone.
        model.OnProvinceOwnerChanged += ProvinceOwnerChanged;
        model.OnProvinceIncomeChanged += ProvinceIncomeChanged;
    }

    public event Action? OnStarted;

    /// <summary>
    /// Call it once: OnViewDestroyed unsubscribes only from the controller stored last. The same
    /// holds for the two setters below.
    /// </summary>
    public void SetArmyInfoController(IArmyInfoController controller)
    {
        armyInfoController = controller;
        controller.OnAttackArmy += model.AttackEnemyArmy;
    }

    public void SetSpellbookController(ISpellBookController controller)
    {
        spellBookController = controller;
        controller.OnChanged += UpdateSpellbookSticker;
    }

    public void SetX2ExpAnnouncementController(IX2ExpAnnouncementController controller)
    {
        x2ExpAnnouncementController = controller;
        // Subscribed before Activate, so that a change raised by the activation already reaches
        // the view.
        controller.OnChanged += view.X2ExpChanged;
        controller.Activate();
    }

    /// <summary>
    /// The order counts: the provinces get their content before the view opens, and the conquest is
    /// played last, on a map that still shows the province as not won.
    /// </summary>
    public void Activate()
    {
        FillProvincesViews();
        model.EnableIncomeTimer();
        UpdateSpellbookSticker();
        view.Open();
        ShowConquest();
    }

    public void ActivateWarmode()
    {
        UpdateGrabAllButton();
        view.ShowExitChapterButton(model.currentChapterCompleted);
        OnStarted?.Invoke();
    }

    /// <summary>
    /// The model learns of the attack at once, not at the end of the animation. Input is locked
    /// only while the army appears. The caller's callback goes to the message, so the end of the
    /// animation alone doesn't call it.
    /// </summary>
    public void ShowEnemyArmyAnimationAt(int provinceId, Action? animationFinishedCallback)
    {
        model.SetProvinceUnderAttack(provinceId);
        inputBlocker.LockInput();
        view.ShowEnemyArmyAt(provinceId, animate: true, () =>
        {
            inputBlocker.UnlockInput();
            view.ShowMessageId("default/ID_ENEMY_ARMY_APPEARED", animationFinishedCallback);
            audioPlayer?.PlaySound("enemy_appear_notification");
        });
    }

    /// <summary>
    /// Unlike the arrival, this changes the model only after the animation, so the province isn't
    /// taken before the army has struck. OccupyUserProvince comes before the message, which then
    /// reports what has already happened.
    /// </summary>
    public void ShowArmyAttack(int victimProvinceId, Action? attackFinishedCallback)
    {
        inputBlocker.LockInput();
        view.ShowEnemyArmyAttackAt(victimProvinceId, () =>
        {
            inputBlocker.UnlockInput();
            model.OccupyUserProvince(victimProvinceId);
            view.ShowMessage(
                string.Format(
                    CultureInfo.InvariantCulture,
                    interpreter.Translate("default/ID_LOSE_PROVINCE"),
                    model.GetProvinceName(victimProvinceId)
                ),
                attackFinishedCallback
            );
            audioPlayer?.PlaySound("lose_province_notification");
        });
    }

    // Nothing waits for it, and nobody has to watch it.
    private void ShowConquest()
    {
        // A negative id means that no fresh conquest waits to be shown.
        if (model.freshConquest < 0)
            return;
        audioPlayer?.PlaySound("province_won");
        view.ShowConquest(model.freshConquest, model.GetProvinceName(model.freshConquest), model.RevealConquest);
    }

    protected override void FillRegimeSpecificData(int provinceId)
    {
        if (provinceId == model.freshConquest)
            view.SetProvinceBelongToUser(provinceId, false); // its flag changes before the player's eyes
        // An army that already stands there appears without animation and has nothing to call
        // afterwards.
        if (model.HasProvinceEnemyArmy(provinceId))
            view.ShowEnemyArmyAt(provinceId, animate: false, null);
    }

    protected override void OnViewDestroyed()
    {
        base.OnViewDestroyed();
        model.OnProvinceOwnerChanged -= ProvinceOwnerChanged;
        model.OnProvinceIncomeChanged -= ProvinceIncomeChanged;
        if (armyInfoController is not null)
            armyInfoController.OnAttackArmy -= model.AttackEnemyArmy;
        if (spellBookController is not null)
            spellBookController.OnChanged -= UpdateSpellbookSticker;
        if (x2ExpAnnouncementController is not null)
            x2ExpAnnouncementController.OnChanged -= view.X2ExpChanged;
        // The view may go in the middle of an enemy's scene. Nothing else would unlock the input then.
        inputBlocker.UnlockInput();
    }

    private void ProvinceArmyTouched(int provinceId)
    {
        // Touches on provinces without an enemy army are ignored. The info opens even when no
        // attack is possible; the second argument tells it so.
        if (model.HasProvinceEnemyArmy(provinceId))
            armyInfoController?.Activate(model.GetProvinceArmy(provinceId), model.CanAttackProvince(provinceId));
    }

    private void ShowSpellBook() => spellBookController?.TryToShow(SpellSrc.SpellType.NORMAL);

    private void X2ExpTouched() => x2ExpAnnouncementController?.OnX2ExpTouched();

    private void ProvinceOwnerChanged(int provinceId)
    {
        // A province under attack still flies the player's flag, since it isn't lost yet. Only
        // when both checks fail does it change sides, and then without the flag's sound.
        bool isOurs = model.IsProvinceBelongToUser(provinceId) || model.IsProvinceUnderAttack(provinceId);
        view.SetProvinceBelongToUser(provinceId, isOurs);
        if (isOurs)
            audioPlayer?.PlaySound("province_flag");
        ShowIncome(provinceId); // an empty badge is grey only where it is ours
        view.UpdateProvincesBoundaries();
    }

    private void ProvinceIncomeChanged(int provinceId, IIncome income) => UpdateGrabAllButton();

    /// <summary>
    /// The comparison is strict: with 6 ready incomes the button is hidden, with 7 it is shown.
    /// </summary>
    private void UpdateGrabAllButton() => view.ShowGrabAllResourcesButton(model.GetTotalReadyIncomes() > MostWithoutButton);

    /// <summary>
    /// Shows 0 while no spell book controller is set.
    /// </summary>
    private void UpdateSpellbookSticker() => view.SetSpellbookActivities(spellBookController?.GetSpellbookActivities() ?? 0);
}
