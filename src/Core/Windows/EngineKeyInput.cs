/*
 * Answers questions about keys by passing each one to the key state of the given player input, and
 * keeps no state itself.
 */
using Viruzurive.Engine.Input;

namespace Viruzurive.Core.Windows;

public interface IKeyInput
{
    bool GetKey(Key key);
    bool GetKeyDown(Key key);
    bool GetKeyUp(Key key);
}

public sealed class EngineKeyInput(PlayerInput input) : ObjectUnderProfiler, IKeyInput
{
    public bool GetKey(Key key) => input.keys.IsHeld(key);

    public bool GetKeyDown(Key key) => input.keys.WentDown(key);

    public bool GetKeyUp(Key key) => input.keys.WentUp(key);
}
