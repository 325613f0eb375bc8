/*
 * Tells where in the Resources bundle the spell book widget and its info dialog lie; both
 * locations are made once per locator.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Metagame.SpellBook;

public sealed class SpellBookComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewPrefabLocation { get; } = new(Bundle.Resources, "Metagame/UI/Widgets/SpellBookWidget");
    public ComponentLocator infoViewPrefabLocation { get; } = new(Bundle.Resources, "Metagame/UI/Dialogs/SpellBookInfoDialog");
}
