/*
 * Stands between the map's model and view. A touch goes to the model, which answers by an event:
 * either the province may be attacked, perhaps after a question, and goes to the attack
 * controller, or it is out of reach and the player is told so. FillProvincesViews draws owners and
 * incomes, and derived controllers add their own data to each province. The attack controller has
 * to be set before the first attack.
 */
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Warmode.Map;

public interface IConquestMapClicksHandler
{
    /// <summary>An attack on this province has begun.</summary>
    event Action<int> OnProvinceAttacked;
}

public interface IConquestMapExitHandler
{
    event Action OnExit;
}

/// <summary>Fills the map, and leads from a touch to an attack.</summary>
public abstract class ConquestMapController<TModel, TView>
    : MetagameController<TModel, TView>,
        IConquestMapClicksHandler,
        IConquestMapExitHandler
    where TModel : IConquestMapModel
    where TView : IConquestMapView
{
    private IAttackController? attackController;

    protected ConquestMapController(TModel model, TView view)
        : base(model, view)
    {
        // Each subscription here has its counterpart in OnViewDestroyed; change both together.
        view.OnExit += Exit;
        view.OnProvinceTouched += OnProvinceTouched;
        view.OnViewDestroyed += OnViewDestroyed;
        model.OnProvinceIncomeChanged += OnProvinceIncomeChanged;
        model.OnProvinceAttacked += ProvinceAttacked;
        model.OnUnreachableProvinceAttacked += OnUnreachableProvinceAttacked;
    }

    public virtual event Action<int>? OnProvinceAttacked;
    public virtual event Action? OnExit;

    /// <summary>
    /// May stay null; the notification then comes without a sound.
    /// </summary>
    protected IAudioPlayer? audioPlayer { get; private set; }

    public void SetAttackController(IAttackController controller) => attackController = controller;

    public void SetAudioPlayer(IAudioPlayer player) => audioPlayer = player;

    public void FillProvincesViews()
    {
        foreach (int id in model.availableProvincesIds)
        {
            view.SetProvinceBelongToUser(id, model.IsProvinceBelongToUser(id));
            ShowIncome(id);
            FillRegimeSpecificData(id);
        }
        // Done once at the end, when the owners of all available provinces are set.
        view.UpdateProvincesBoundaries();
    }

    /// <summary>
    /// Called for each available province, after its owner and income have been shown.
    /// </summary>
    protected abstract void FillRegimeSpecificData(int provinceId);

    protected void ShowIncome(int provinceId) => OnProvinceIncomeChanged(provinceId, model.GetProvinceIncome(provinceId));

    /// <summary>
    /// An override must call this one, or the model would go on calling a controller whose view is
    /// gone.
    /// </summary>
    protected virtual void OnViewDestroyed()
    {
        view.OnExit -= Exit;
        view.OnProvinceTouched -= OnProvinceTouched;
        view.OnViewDestroyed -= OnViewDestroyed;
        model.OnProvinceIncomeChanged -= OnProvinceIncomeChanged;
        model.OnProvinceAttacked -= ProvinceAttacked;
        model.OnUnreachableProvinceAttacked -= OnUnreachableProvinceAttacked;
    }

    private void Exit()
    {
        // Listeners hear of the exit before the model acts on it.
        OnExit?.Invoke();
        model.Exit();
    }

    private void OnProvinceTouched(int provinceId) => model.HandleProvinceTouch(provinceId);

    private void OnProvinceIncomeChanged(int provinceId, IIncome income)
    {
        // Limits go first, so that a currency is there before its amount is set: with a limit of
        // 100 and an income of 20, it is added with 100 and then set to 20. This runs at each
        // change, so the view gets the same currencies added again.
        IIncome limits = model.GetProvinceCurrenciesLimits(provinceId);
        foreach (string currencyId in limits.currenciesMix)
            view.AddProvinceCurrency(provinceId, currencyId, limits.GetCurrencyAmount(currencyId));
        foreach (string currencyId in income.currenciesMix)
            view.SetProvinceCurrencyAmount(provinceId, currencyId, income.GetCurrencyAmount(currencyId));
    }

    private void ProvinceAttacked(IVictimProvince province)
    {
        // An enemy army in the province calls for the player's consent; if he refuses, nothing
        // happens and the map stays as it is.
        if (!province.hasEnemyArmy)
            Attack(province);
        else
            view.ShowQuestion("default/ID_ATTACK_ENEMY_ARMY_QUESTION", yes =>
            {
                if (yes)
                    Attack(province);
            });
    }

    private void Attack(IVictimProvince province)
    {
        // The target is set first, because Activate is given none. Listeners are told last, when
        // the attack is already under way.
        attackController!.SetVictimProvince(province);
        attackController.Activate(null);
        OnProvinceAttacked?.Invoke(province.id);
    }

    private void OnUnreachableProvinceAttacked(IProvince province)
    {
        view.ShowMessageId("default/ID_UNREACHABLE_PROVINCE_ATTACK", null);
        audioPlayer?.PlaySound("no_borders_notification");
    }
}
