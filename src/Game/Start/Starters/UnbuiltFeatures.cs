/*
 * Reports how many steps and configurations the starters list, and names those not built yet. Run
 * collects the names, null standing for an entry that is built, and Remark turns each collection
 * into at most one line. The lists are only read: no loading operation is created and no start
 * step is run.
 */
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Names what the starters' lists still hold a place for.</summary>
public sealed class UnbuiltFeatures : IContentCheck
{
    public void Run(ContentReport report)
    {
        // Nulls are kept in both arrays so that their lengths count built steps too.
        string?[] loading = [.. AllSteps().Select(step => step.unbuiltName)], starting = [.. AllStartSteps().Select(step => step.unbuiltName)];
        ConfigSource[] configs = [.. CommonConfigsLoadingOperation.ListFor(map: 1, new())];
        report.Count("steps of the starters", loading.Length + starting.Length);
        report.Count("configurations", configs.Length);
        Remark(report, "Loading operations", loading);
        Remark(report, "Things to start", starting);
        Remark(report, "Services that tie features together", CommonEntities.All.Concat(MetagameEntities.All).Select(entity => entity.unbuiltName));
        Remark(report, "Events on entering the city", CityEventsAutoRunnerBuilder.Events.Select(step => step.unbuiltName));
        Remark(report, "Events on entering war mode", WarmodeEventsAutoRunnerBuilder.Events.Select(step => step.unbuiltName));
        Remark(report, "Configurations", configs.Select(config => config.loader is null ? config.loaderName : null));
    }

    /// <summary>
    /// Drops the nulls and repeated names, and stays silent if none remain: null, "A", "A" gives
    /// one remark with the count 1 and the name A.
    /// </summary>
    private static void Remark(ContentReport report, string kind, IEnumerable<string?> names)
    {
        string[] left = [.. names.OfType<string>().Distinct()];
        if (left.Length > 0) report.Remark($"{kind} not built yet, {left.Length}: {string.Join(", ", left)}.");
    }

    // Only the names are read, so no battle is needed.
    private static IEnumerable<LoadingStep> AllSteps() =>
    [
        .. CommonDataLoader.Steps, .. MetagameStarter.MetagameSteps, .. CityStarter.Steps, .. WarmodeStarter.Steps, .. BattleTutorialStarter.Steps, .. StartComicsLoader.Steps,
        .. BattleStarter.StepsFor(null!), .. ColliseumStarter.StepsFor(null!), .. GladiatorStarter.StepsFor(null!),
        .. Enum.GetValues<BattleRegime>().SelectMany(regime => BattleInProgressStarter.StepsFor(regime) ?? []),
    ];

    /// <summary>
    /// StartStepsFor gets null here, so it may use its argument only inside the steps' lambdas, as
    /// the StepsFor methods above must.
    /// </summary>
    private static IEnumerable<StartStep> AllStartSteps() =>
    [
        .. MetagameStarter.MetagameStartSteps, .. CityStarter.StartSteps, .. WarmodeStarter.StartSteps, .. BattleStarter.StartStepsFor(null!), .. BattleTutorialStarter.StartSteps,
    ];
}
