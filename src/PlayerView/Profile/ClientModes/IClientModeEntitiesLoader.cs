namespace Viruzurive.PlayerView.Profile.ClientModes;

/// <summary>Creates and registers a group of services that differ between the ways in which the client talks to the world.</summary>
public interface IClientModeEntitiesLoader
{
    void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback);
}
