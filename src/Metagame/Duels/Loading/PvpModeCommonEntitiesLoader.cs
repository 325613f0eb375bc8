/*
 * Registers the duels' services under GameData.Common, so they don't go with the metagame. Four of
 * them are registered at once, but the provider of possible defenders has to wait for the server's
 * reply. PvpModeLoader requires that provider, so it can only run after this loader has called
 * back.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.Duels.Analytics;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Health;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>Loads those services of the duels that last as long as the game runs.</summary>
public sealed class PvpModeCommonEntitiesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    private const int TimeoutSeconds = 60;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IGameServerRequest request = servicesProvider.Require<IGameServerRequest>();
        // Wraps the war mode's health provider and is registered under an identity of its own, so
        // both can be required side by side.
        PvpHeroesHealthProvider health = new(
            servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
            servicesProvider.Require<IPvpModeStorage>()
        );
        servicesProvider.Register(health, SubsystemIdentity.PVP_MODE_HEALTH_PROVIDER, GameData.Common);
        servicesProvider.Register(new PvpBattleLocalStorage(servicesProvider.Require<IPreferences>()), GameData.Common);
        servicesProvider.Register(new PvpOpponentsRangeChanger(request), GameData.Common);
        servicesProvider.Register(new PvpAnalyticsTracker(servicesProvider.Require<IAnalyticsTracker>()), GameData.Common);
        request.Send("pvp_async_get_possible_defenders", "", TimeoutSeconds, true, (success, response) =>
        {
            // A failed request still registers a provider, built from an empty string instead of
            // the response, and still reports true. A lost connection therefore doesn't stop the
            // loading.
            servicesProvider.Register(new PvpModePossibleDefendersProvider(success ? response : ""), GameData.Common);
            resultCallback?.Invoke(true);
        });
    }
}
