/*
 * Maps a building name and grade to the action to run when that construction ends. The map is
 * filled once in the constructor from the config, and the class then listens to the building
 * structure, looking up and running the matching action whenever an upgrade finishes. A pair
 * without an entry falls back to one shared empty action, so lookups need no null check.
 */
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City;

public interface IPostBuildActionsRepository : IReleasable
{
    IPostBuildAction GetActionFor(string buildingName, int grade);

    /// <summary>All actions of one kind.</summary>
    IEnumerable<T> GetActions<T>()
        where T : IPostBuildAction;
}

/// <summary>Performs what a grade brings when its construction has ended, wherever the player is.</summary>
public sealed class PostBuildActionsRepository : ListeningObject, IPostBuildActionsRepository
{
    private static readonly EmptyPostBuildAction emptyAction = new();

    private readonly OrderedDictionary<(string Building, int Grade), IPostBuildAction> actions = [];

    public PostBuildActionsRepository(
        ICityBuildingStructure buildingsStructure,
        IPostBuildActionsConfig config,
        IPostBuildActionFactory factory
    )
    {
        // Entries whose settings are null or empty are skipped, so their grade resolves to the
        // empty action. Two entries with settings for the same building and grade would make Add
        // throw.
        for (int i = 0; i < config.actionsTotal; i++)
            if (config.GetSettingsAt(i) is { Length: > 0 } settings)
                actions.Add(
                    (config.GetBuildingNameAt(i), config.GetBuildingGradeAt(i)),
                    factory.CreateAction(config.GetBuildingNameAt(i), config.GetBuildingGradeAt(i), settings)
                );
        Listen(
            () => buildingsStructure.OnBuildingUpgradeFinished += Perform,
            () => buildingsStructure.OnBuildingUpgradeFinished -= Perform
        );
    }

    public IPostBuildAction GetActionFor(string buildingName, int grade) => actions.GetValueOrDefault((buildingName, grade), emptyAction);

    public IEnumerable<T> GetActions<T>()
        where T : IPostBuildAction => actions.Values.OfType<T>();

    /// <summary>
    /// The grade is read when the event is raised, so it decides which action runs.
    /// </summary>
    private void Perform(ICityBuilding building) => GetActionFor(building.name, building.currentGradeLevel).Perform(null);
}
