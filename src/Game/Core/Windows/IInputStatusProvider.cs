/*
 * Lets a caller ask whether input is blocked, without a way to change it.
 */
namespace Viruzurive.Game.Core.Windows;

public interface IInputStatusProvider
{
    bool inputBlocked { get; }
}
