/*
 * Starts the city regime on request and tells subscribers when it has started.
 */
namespace Viruzurive.Core.Regimes;

public interface ICityBuilderRegimeStarter
{
    event Action OnCityBuilderRegimeStarted;
    void StartCityBuilderRegime();
}
