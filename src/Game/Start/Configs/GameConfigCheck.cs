using Viruzurive.Battle.Rules.Checks;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Game.Metagame.Ads;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Metagame.Profile.Platform;

namespace Viruzurive.Game.Start.Configs;

/// <summary>The game's general numbers can be read, and battles can reckon with them.</summary>
public sealed class GameConfigCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        GameConfigsLocator locator = new();
        string general = locator.globalGameConfigLocation.path + ".json", ads = locator.adsConfigLocation.path + ".json";
        if (report.Read<GameParametersConfig>(general) is { } parameters)
            try
            {
                foreach (ContentFault fault in BattleContentCheck.CheckNumbers(new GeneralGameConfigLoader.GameConfig(parameters), general))
                    report.Fault(fault.File, fault.Path, fault.Reason);
            }
            catch (ContentException wrong)
            {
                report.Fault(general, "", wrong.Message);
            }
        report.Read<LeaderboardsIdentifiersSettings>(locator.leaderboardsIdentifiersConfigLocation.path + ".json");
        if (report.Read<AdsParametersConfig>(ads) is { appearanceConfigs: [] }) report.Fault(ads, "appearanceConfigs", "needs a tier for those without points.");
    }
}
