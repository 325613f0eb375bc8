using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Says what gives a currency more room: which house, and the city level that it needs.</summary>
/// <param name="houses">None while there is no city.</param>
public sealed class RoomAdvice(ICityBuildingStructure? houses, ICurrencyRepository currencies, IInterpreter interpreter)
{
    /// <returns>A sentence; empty for what no house stores, and once that house is as large as it gets.</returns>
    public string For(string currency)
    {
        if (
            houses?.GetBuildingBy(currencies.GetCurrencyStorageBuildingName(currency)) is not { } store
            || store.currentGradeLevel >= store.maximumGradeLevel
        )
            return "";
        return string.Format(
            CultureInfo.InvariantCulture,
            interpreter.Translate(
                houses.HasEnoughCityLevelFor(store.name)
                    ? "default/ID_BUILD_NEXT_RESOURCE_BUILDING_GRADE"
                    : "default/ID_BUILD_NEXT_RESOURCE_BUILDING_LATER"
            ),
            interpreter.Translate("city/" + store.GetGradeLocalizationId(store.currentGradeLevel + 1)),
            store.nextGradeLevelUnlockCityLevel
        );
    }
}
