/*
 * Builds a new ComponentLocator from a fixed path at each read, and holds no state. The chest
 * pictures are spread over two locations, which the loading operation puts together in one sheet.
 */
namespace Viruzurive.Player.Chests;

/// <summary>Where pictures and windows of chests lie.</summary>
public sealed class LootboxesComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator iconsLocation1 => new("Metagame/Sprites/UI/lootboxes");
    public ComponentLocator iconsLocation2 => new("Metagame/Sprites/UI/lootboxes2");
    public ComponentLocator lootboxesWidgetPrefabLocation => new("Metagame/UI/Widgets/LootboxesWidget");
    public ComponentLocator lootboxInfoDialogPrefabLocation => new("Metagame/UI/Dialogs/LootboxInfoDialog");
    public ComponentLocator openAnimationPrefabLocation => new("Metagame/UI/LootboxOpenAnimation");
}
