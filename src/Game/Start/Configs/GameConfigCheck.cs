using Viruzurive.Battle.Rules.Checks;
using Viruzurive.Common.Content;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Game.Start.Configs;

/// <summary>Checks that battles can reckon with the game's general numbers.</summary>
public sealed class GameConfigCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        string file = new GameConfigsLocator().globalGameConfigLocation.path + ".json";
        if (report.Read<GameParametersConfig>(file) is not { } parameters)
            return;
        try
        {
            foreach (ContentFault fault in BattleContentCheck.CheckNumbers(new GeneralGameConfigLoader.GameConfig(parameters), file))
                report.Fault(fault.File, fault.Path, fault.Reason);
        }
        catch (ContentException)
        {
            // The file's own loader has reported this fault already.
        }
    }
}
