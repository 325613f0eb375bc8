using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>Finds maps that players can choose and that aren't there.</summary>
public sealed class OfferedMapsCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        foreach (string map in LevelConfigTemplate.Maps)
            if (!report.Content.Exists(GroundJson.PathOf(map)))
                report.Fault(GroundJson.PathOf(map), "", "is missing, and players can choose it.");
    }
}
