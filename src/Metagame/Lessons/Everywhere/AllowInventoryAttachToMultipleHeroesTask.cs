using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <summary>Sets whether items can be put on several heroes, or only on the hero whose card is open.</summary>
/// <param name="parameters">True or False. Anything else leaves it as it is.</param>
[TutorialTask("City Builder", "Allow Inventory Attach To Multiple Heroes")]
public sealed class AllowInventoryAttachToMultipleHeroesTask(IGameServicesProvider servicesProvider, string parameters) : TutorialTask
{
    private readonly IInventoryConnector inventoryConnector = servicesProvider.Require<IInventoryConnector>();

    public override void HandleUserActions()
    {
        if (bool.TryParse(parameters, out bool attachingEnabled))
            inventoryConnector.EnableHeroesListAttach(attachingEnabled);
        else
            Log.Error($"AllowInventoryAttachToMultipleHeroesTask ~ [{parameters}] is neither True nor False");
        Complete();
    }
}
