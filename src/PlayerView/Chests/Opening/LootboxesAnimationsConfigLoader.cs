/*
 * Turns the loaded parameters into a lookup that answers which opening belongs to a chest type and
 * a number of things. The loader checks the entries against ChestOpenings first, so a wrong path
 * or number stops the loading with a ContentException instead of showing up when a chest is
 * opened. The config built after that searches the same array.
 */
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Chests.Opening;

public sealed record LootboxesAnimationsParametersConfig(LootboxOpenAnimationSettings[] openAnimationSettings);

/// <param name="controllerPath">
/// The path of the opening for this type of chest and this number of things: see <see cref="ChestOpenings"/>.
/// </param>
public sealed record LootboxOpenAnimationSettings(LootboxType lootboxType, string controllerPath, int slotsNumber = 1);

public interface ILootboxesAnimationConfig
{
    /// <returns>The opening's path, or an empty text when there is none.</returns>
    string GetLootboxOpenAnimationControllerPath(LootboxType lootboxType, int slotsNumber);
}

public sealed class LootboxesAnimationsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<LootboxesAnimationsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(LootboxesAnimationsParametersConfig parameters)
    {
        // An entry made without slotsNumber counts as 1, so with a path whose opening has 3 places
        // it is refused here.
        foreach (LootboxOpenAnimationSettings opening in parameters.openAnimationSettings)
            if (ChestOpenings.Find(opening.controllerPath) is not { } found)
                throw new ContentException($"controllerPath \"{opening.controllerPath}\" leads to no opening.");
            else if (found.Places != opening.slotsNumber)
                throw new ContentException(
                    $"controllerPath \"{opening.controllerPath}\" isn't made for slotsNumber {opening.slotsNumber}."
                );
        return new LootboxesAnimationsConfig(parameters.openAnimationSettings);
    }

    public sealed class LootboxesAnimationsConfig(LootboxOpenAnimationSettings[] openAnimationSettings)
        : BaseConfig(remoteConfigLoader: null),
            ILootboxesAnimationConfig
    {
        /// <summary>
        /// The first entry that matches both values wins, so a later duplicate has no effect. With
        /// entries for 1 and 3 things of a type, asking for 2 finds null, which becomes the empty
        /// text.
        /// </summary>
        public string GetLootboxOpenAnimationControllerPath(LootboxType lootboxType, int slotsNumber) =>
            Array
                .Find(openAnimationSettings, opening => opening.lootboxType == lootboxType && opening.slotsNumber == slotsNumber)
                ?.controllerPath
            ?? "";
    }
}
