/*
 * Starts the city builder regime and announces that by an event.
 */
namespace Viruzurive.Game.Core.Regimes;

public interface ICityBuilderRegimeStarter
{
    event Action OnCityBuilderRegimeStarted;
    void StartCityBuilderRegime();
}
