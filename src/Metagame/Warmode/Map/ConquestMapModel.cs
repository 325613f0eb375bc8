using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Warmode.Map;

public abstract class ConquestMapModel : MetagameModel, IConquestMapModel
{
    private ICityBuilderRegimeStarter cityBuilderStarter = null!;
    private IConnectionStateHandler connectionStateHandler = null!;
    private IProvincesIncomeChangeHandler provincesIncomeChangeHandler = null!;

    public event Action<int, IIncome>? OnProvinceIncomeChanged;
    public abstract event Action<IVictimProvince>? OnProvinceAttacked;
    public abstract event Action<IProvince>? OnUnreachableProvinceAttacked;

    public virtual IEnumerable<int> availableProvincesIds => provincesProvider.availableProvincesIds;

    protected IProvincesProvider provincesProvider { get; set; } = null!;

    public abstract void HandleProvinceTouch(int provinceId);
    public abstract bool IsProvinceBelongToUser(int provinceId);

    public virtual void Exit()
    {
        if (connectionStateHandler.gameConnectToServer)
            cityBuilderStarter.StartCityBuilderRegime();
        else
            connectionStateHandler.HandleServerUnavailable();
    }

    public virtual void EnableIncomeTimer() => provincesIncomeChangeHandler.OnProvinceIncomeChanged += ProvinceIncomeChanged;

    public virtual void DisableIncomeTimer() => provincesIncomeChangeHandler.OnProvinceIncomeChanged -= ProvinceIncomeChanged;

    public virtual IIncome GetProvinceCurrenciesLimits(int provinceId) =>
        provincesProvider.GetProvinceBy(provinceId)!.GetCurrenciesLimits();

    public virtual IIncome GetProvinceIncome(int provinceId) => provincesIncomeChangeHandler.GetProvinceIncome(provinceId);

    protected override void Released()
    {
        base.Released();
        DisableIncomeTimer();
    }

    private void ProvinceIncomeChanged(int provinceId, IIncome income) => OnProvinceIncomeChanged?.Invoke(provinceId, income);

    /// <summary>Gives a model what all maps need.</summary>
    public new abstract class Builder<T> : MetagameModel.Builder<T>
        where T : ConquestMapModel
    {
        private ICityBuilderRegimeStarter cityBuilderStarter = null!;
        private IProvincesIncomeChangeHandler provincesIncomeChangeHandler = null!;
        private IProvincesProvider provincesProvider = null!;
        private IConnectionStateHandler connectionStateHandler = null!;

        public Builder<T> With(ICityBuilderRegimeStarter starter) => Set(() => cityBuilderStarter = starter);

        public Builder<T> With(IProvincesIncomeChangeHandler handler) => Set(() => provincesIncomeChangeHandler = handler);

        public Builder<T> With(IProvincesProvider provider) => Set(() => provincesProvider = provider);

        public Builder<T> With(IConnectionStateHandler handler) => Set(() => connectionStateHandler = handler);

        protected abstract T InstantiateConquestMapModel();

        protected sealed override T InstantiateModel()
        {
            T model = InstantiateConquestMapModel();
            (model.cityBuilderStarter, model.connectionStateHandler) = (cityBuilderStarter, connectionStateHandler);
            (model.provincesIncomeChangeHandler, model.provincesProvider) = (provincesIncomeChangeHandler, provincesProvider);
            return model;
        }

        private Builder<T> Set(Action set)
        {
            set();
            return this;
        }
    }
}
