using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Map;

/// <summary>What a map knows, however it is shown.</summary>
public interface IConquestMapModel : IMetagameModel
{
    event Action<int, IIncome> OnProvinceIncomeChanged;

    /// <summary>The player chose a province that can be attacked.</summary>
    event Action<IVictimProvince> OnProvinceAttacked;

    /// <summary>Raised when the player chose a province that lies beyond his borders.</summary>
    event Action<IProvince> OnUnreachableProvinceAttacked;

    void Exit();

    /// <summary>Decides what a touch means.</summary>
    void HandleProvinceTouch(int provinceId);
    IEnumerable<int> availableProvincesIds { get; }
    void EnableIncomeTimer();
    void DisableIncomeTimer();
    IIncome GetProvinceCurrenciesLimits(int provinceId);
    IIncome GetProvinceIncome(int provinceId);
    bool IsProvinceBelongToUser(int provinceId);
}
