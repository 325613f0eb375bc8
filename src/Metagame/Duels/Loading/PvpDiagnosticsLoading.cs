/*
 * Picks the way to get an opponent by whether developer tools are offered. In the plain case
 * CreateSelector only wraps the finder; otherwise it also builds the profile display and the
 * opponents menu, registers both for the metagame and hands the menu to the selector.
 */
using Viruzurive.Metagame.Duels.Diagnostics;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Loading;

internal static class PvpDiagnosticsLoading
{
    private static readonly PvpModeComponentsLocator locator = new();

    /// <summary>Creates the service that finds an opponent. Testers choose theirs; players take whom the server finds.</summary>
    public static IPvpOpponentSelector CreateSelector(this IGameServicesProvider services, IPvpOpponentFinder finder)
    {
        // The pattern fails both for missing tools and for tools that aren't offered, so in either
        // case none of the services below is created or registered.
        if (services.Get<DeveloperTools>() is not { areOffered: true })
            return new PvpRandomOpponentSelector(finder);
        IGameServerRequest request = services.Require<IGameServerRequest>();
        IWaitDialog waitDialog = services.Require<IWaitDialog>();
        IMessageDialog messageDialog = services.Require<IMessageDialog>();
        UserPvpProfileDisplay profiles = new(
            new(new UserPvpProfileBuilder(), request, waitDialog, messageDialog),
            new(locator.pvpProfileDisplayViewPrefabLocation, services, GameData.Metagame)
        );
        // The profile display has to exist before the menu, because ListLoader connects the list
        // to it.
        PvpCustomOpponentsMenu menu = new(
            request,
            waitDialog,
            messageDialog,
            new(locator.customOpponentsMenuViewPrefabLocation, services, GameData.Metagame),
            new ListLoader(services, profiles)
        );
        services.Register(profiles, GameData.Metagame);
        services.Register(menu, GameData.Metagame);
        return new PvpCustomOpponentSelector(finder, services.Require<IPvpModeStorage>(), menu);
    }

    private sealed class ListLoader(IGameServicesProvider services, IUserPvpProfileDisplay profiles)
        : ViewLoader<IPvpCustomOpponentsListView>(locator.customOpponentsListViewPrefabLocation, services, GameData.Metagame)
    {
        /// <summary>
        /// The event is reached through the concrete class, so a prefab with another implementation
        /// of the interface would fail at this cast.
        /// </summary>
        protected override void Prepare(IPvpCustomOpponentsListView view) =>
            ((PvpCustomOpponentsListView)view).OnShowOpponentPvpProfile += profiles.Show;
    }
}
