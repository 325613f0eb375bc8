/*
 * Connects the duels to the map's existing WarmodeView, which must be registered before this
 * loader runs. A marker on view.pvpMarker gets two counters, one for unwatched battles and one for
 * coats that are ready, and PvpModeButton controls the button itself. Both are registered under
 * GameData.Warmode, the same lifetime key.
 */
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Metagame.Duels.Loading;

/// <summary>Loads the duels' button on the map, and its badge.</summary>
public sealed class WarmodePvpEntitiesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        WarmodeView view = servicesProvider.Require<WarmodeView>();
        IHeroSkinModel skins = servicesProvider.Require<IHeroSkinModel>();
        // The counters are passed as a list, so another reason to show the badge can be added as
        // one more counter.
        servicesProvider.Register(
            new PvpModeLobbyButtonBattlesMarker(
                view.pvpMarker,
                servicesProvider.Require<IPvpModeStorage>(),
                [
                    new UnwatchedPvpBattlesCounter(servicesProvider.Require<IUnwatchedPvpBattlesStorage>()),
                    new ReadyHeroesSkinsCounter(
                        skins,
                        servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                        servicesProvider.Require<IHeroSkinViewController>()
                    ),
                ]
            ),
            GameData.Warmode
        );
        // The constructor shows or hides the button by the current city level and then listens for
        // changes, so no further call is needed.
        servicesProvider.Register(
            new PvpModeButton(
                view.pvpButton.sceneObject,
                servicesProvider.Require<ICityLevelProvider>(),
                servicesProvider.Require<IConfigsRepository>().GetConfig<IPvpModeGeneralConfig>("")!.pvpModeUnlockCityLevel
            ),
            GameData.Warmode
        );
        resultCallback?.Invoke(true);
    }
}
