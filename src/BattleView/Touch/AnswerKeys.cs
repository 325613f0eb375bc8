using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;

namespace Viruzurive.BattleView.Touch;

/// <summary>The keys that do the same as a click anywhere.</summary>
public static class AnswerKeys
{
    private static readonly Key[] keys = [Key.Enter, Key.KeypadEnter, Key.Space, Key.Escape];

    /// <summary>
    /// Whether the player has just answered whoever speaks or waits. Ask last, and only when somebody does: the key is used up, so that the one
    /// that closes a bubble doesn't open the pause as it comes up again.
    /// </summary>
    public static bool TakeAnswer(this World world)
    {
        foreach (Key key in keys)
            if (world.input.keys.WentDown(key) && !world.keyboard.HasTaken(key))
            {
                world.keyboard.Take(key);
                return true;
            }
        return false;
    }

    /// <summary>The same for what may lie below a window: a key that closes the window answers nothing else.</summary>
    /// <param name="window">The window that asks; null for the battle itself.</param>
    public static bool TakeAnswerIn(this World world, IWidget? window) =>
        UIManager.main is { tookBackKey: false } manager && (manager as IWidgetsStatusProvider)?.topWidget == window && world.TakeAnswer();
}
