/*
 * Makes two reminders while loading, one for a finished building and one for ready quests, and
 * gives them to the scheduler. The factory, the town's buildings and the quest managers must be
 * registered before it runs.
 */
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Quests.Slots;

namespace Viruzurive.Game.Metagame.Messages.Reminders;

/// <summary>Reminders of what town and map share. They take the places of those from before the last battle.</summary>
public sealed class MetagameNotificationsSchedulingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    /// <summary>
    /// The three managers share one type, so each is looked up by its identity. All are required,
    /// and a single reminder covers them together.
    /// </summary>
    private static readonly string[] questKinds = [SubsystemIdentity.LINEAR_QUESTS, SubsystemIdentity.LIMITED_QUESTS, SubsystemIdentity.DAILY_QUESTS];

    public override IEnumerator Perform()
    {
        INotificationFactory factory = servicesProvider.Require<INotificationFactory>();
        Add(factory.CreateBuildingUpgradeFinishedNotification(servicesProvider.Require<ICityBuildingStructure>()));
        Add(factory.CreateQuestsReadyNotification([.. questKinds.Select(kind => servicesProvider.Require<IQuestsManager>(kind))]));
        yield break;
    }

    private void Add(INotification reminder)
    {
        // Registered as metagame data as well as scheduled, so the services hold the reminder too.
        servicesProvider.Register(reminder, GameData.Metagame);
        servicesProvider.Require<INotificationScheduler>().AddNotification(reminder);
    }
}
