using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>Makes sure that the game server knows the player, and asks again until it does.</summary>
public sealed class CachedSessionLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public const int CANNOT_VALIDATE_GAME_SESSION_ERROR = 2004;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        GameServerSession session = new(servicesProvider.Require<IGameServerRequest>(), servicesProvider.Require<IPreferences>());
        servicesProvider.Register(session, GameData.Common);
        Validate();

        // Each attempt is one of the same session: everybody finds the one that was registered first.
        void Validate() =>
            session.Validate(success =>
            {
                if (success)
                {
                    resultCallback?.Invoke(true);
                    return;
                }
                string reason = servicesProvider.Require<IInterpreter>().Translate("default/ID_NO_INTERNET_CONNECTION");
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage($"{reason}(ERROR_NO: {CANNOT_VALIDATE_GAME_SESSION_ERROR})", Validate);
            });
    }
}
