/*
 * Builds a mode's starter with the given function and registers it under the mode's name.
 * ArenaModeEventsRepositoryLoadingOperation requires the starter by that same name for each mode
 * that has a config, so this has to run first.
 */
using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Registers the services through which one mode of the arena is entered.</summary>
public sealed class ArenaModeConfigLoadingOperation(
    IGameServicesProvider servicesProvider,
    ArenaMode mode,
    Func<IGameServicesProvider, IArenaModeEventStarter> GetModeStarter,
    GameData gameData,
    float progressFactor
) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(GetModeStarter(servicesProvider), mode.ToString(), gameData);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
