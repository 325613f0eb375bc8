/*
 * Holds the locations from which the spell book's window and its dialog are loaded.
 */
namespace Viruzurive.PlayerView.SpellBook;

public sealed class SpellBookComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewPrefabLocation { get; } = new("Metagame/UI/Widgets/SpellBookWidget");
    public ComponentLocator infoViewPrefabLocation { get; } = new("Metagame/UI/Dialogs/SpellBookInfoDialog");
}
