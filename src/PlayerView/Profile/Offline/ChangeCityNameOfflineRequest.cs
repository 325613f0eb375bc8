/*
 * Accepts any new city name at once: the callback gets true within the call, and the name isn't
 * stored here.
 */
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Offline;

public sealed class ChangeCityNameOfflineRequest : ObjectUnderProfiler, IChangeCityNameRequest
{
    public void Perform(string newCityName, CityNameChangedDelegate? responseCallback) => responseCallback?.Invoke(true);
}
