using Viruzurive.Engine.Input;

namespace Viruzurive.BattleView.Touch;

/// <summary>The keys that do the same as a click anywhere.</summary>
public static class AnswerKeys
{
    public static bool HasAnswered(this PlayerInput input) =>
        input.keys.WentDown(Key.Enter)
        || input.keys.WentDown(Key.KeypadEnter)
        || input.keys.WentDown(Key.Space)
        || input.keys.WentDown(Key.Escape);
}
