/*
 * Accepts a new city name without asking a server: the callback gets true within the call, and the
 * name is not stored here.
 */
using Viruzurive.Game.Metagame.City;

namespace Viruzurive.Game.Metagame.Profile.Offline;

public sealed class ChangeCityNameOfflineRequest : ObjectUnderProfiler, IChangeCityNameRequest
{
    public void Perform(string newCityName, CityNameChangedDelegate? responseCallback) => responseCallback?.Invoke(true);
}
