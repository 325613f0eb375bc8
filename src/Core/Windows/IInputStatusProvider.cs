/*
 * Lets others ask whether input is blocked without letting them change it.
 */
namespace Viruzurive.Core.Windows;

public interface IInputStatusProvider
{
    bool inputBlocked { get; }
}
