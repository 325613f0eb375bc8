/*
 * Shows and removes the sign for a missing connection, and tells when it is destroyed.
 */
namespace Viruzurive.Core.Windows.Indicators;

public interface INoConnectionIndicator
{
    event Action OnIndicatorDestroyed;

    void Open();
    void Close();
}
