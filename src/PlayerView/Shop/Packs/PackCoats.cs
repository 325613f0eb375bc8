using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Finds the skins that a player earns by buying a pack.</summary>
public sealed class PackCoats(IHeroSkinModel skins, IHeroesRepository heroes)
{
    /// <returns>The pack's skin; none if it has none, or if the player has it already.</returns>
    public IHero? Find(string packId) =>
        skins.allTasks.OfType<BuyShopPack>().FirstOrDefault(task => !task.isCompleted && task.shopPackId == packId) is { } task
        && heroes.GetHeroBy(task.reward) is { unlocked: false } coat
            ? coat
            : null;
}
