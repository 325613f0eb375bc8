/*
 * Starts the war mode regime and announces that by an event.
 */
namespace Viruzurive.Game.Core.Regimes;

public interface IWarmodeRegimeStarter
{
    event Action OnWarmodeRegimeStarted;
    void StartWarmodeRegime();
}
