using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Game.Platform;

/// <summary>Says in the game's own window why the game can't begin. It touches nothing of the player's.</summary>
internal static class Refusal
{
    /// <summary>Shows the message and returns when the player has read it.</summary>
    public static void Show(Machine machine, ContentFolder content, string message)
    {
        Localization.table = new TextSheets(content);
        machine.world.resources.content = content;
        machine.AddGameResources(Path.Combine(Path.GetTempPath(), "viruzurive-refusal"));
        GameLoop loop = new(machine);
        machine
            .world.MakeView<UIManager>("Metagame/UI/UIManager")
            .transform.MakeView<IMessageDialog>("Metagame/UI/Dialogs/MessageDialog")
            .ShowMessage(message, loop.End);
        loop.Run();
    }
}
