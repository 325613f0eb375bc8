/*
 * Starts war mode on request and tells subscribers when it has started.
 */
namespace Viruzurive.Core.Regimes;

public interface IWarmodeRegimeStarter
{
    event Action OnWarmodeRegimeStarted;
    void StartWarmodeRegime();
}
