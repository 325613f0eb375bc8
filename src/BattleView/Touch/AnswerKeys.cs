using Viruzurive.Engine.Input;

namespace Viruzurive.BattleView.Touch;

/// <summary>Whoever waits for a click anywhere takes these keys as well.</summary>
public static class AnswerKeys
{
    public static bool HasAnswered(this PlayerInput input) =>
        input.keys.WentDown(Key.Enter)
        || input.keys.WentDown(Key.KeypadEnter)
        || input.keys.WentDown(Key.Space)
        || input.keys.WentDown(Key.Escape);
}
