/*
 * Lets code ask about keys without knowing where the answers come from.
 */
using Viruzurive.Engine.Input;

namespace Viruzurive.Core.Windows;

public interface IKeyInput
{
    bool GetKey(Key key);
    bool GetKeyDown(Key key);
    bool GetKeyUp(Key key);
}
