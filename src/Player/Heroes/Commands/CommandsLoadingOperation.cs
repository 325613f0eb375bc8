/*
 * Makes the spells of the game available to other services, as one step of loading that runs as a
 * coroutine. Perform first checks that the spell icons can be loaded, then builds the repository
 * from the configs, registers it and moves the progress on. Without the icons it shows a message
 * and never ends, so whoever runs it has to listen to OnFailed.
 */
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>All spells as players see them. Heroes share them.</summary>
public sealed class CommandsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ILoadingOperation
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        ComponentLocator icons = componentsLocator.commandsIconsLocation;
        if (servicesProvider.Require<IAssetsProvider>(icons.bundle).LoadAllAssets<Sprite>(icons.path) is not { } pictures)
        {
            servicesProvider
                .Require<IMessageDialog>()
                .ShowMessage($"Cannot load hero commands icons from bundle {icons.bundle} at {icons.path}", () => OnFailed?.Invoke());
            // Keeps the coroutine waiting for good, so that loading doesn't go on without the
            // spells: nothing is registered and the progress stays where it is.
            while (true)
                yield return null;
        }
        new SpritesSheet(pictures).Release(); // they are taken one by one when they are seen
        servicesProvider.Register(CreateRepository(), gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    /// <summary>
    /// Needs the configs repository to be registered already, with both configs for spells in it.
    /// </summary>
    private HeroCommandsRepository CreateRepository()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IHeroCommandsConfig config = configs.GetConfig<IHeroCommandsConfig>("")!;
        IHeroCommandsModsConfig mods = configs.GetConfig<IHeroCommandsModsConfig>("")!;
        HeroCommandsRepository repository = new();
        for (int i = 0; i < config.commandsTotal; i++)
        {
            // Entries that aren't valid are left out, so the position in the config is no position
            // in the repository; spells are added under their command id.
            if (!config.IsValidCommandAt(i))
                continue;
            // An empty name gives the icon resource a null path. Otherwise the path is the icons'
            // folder, a slash and the name.
            string iconName = config.GetIconResourceNameAt(i);
            repository.AddCommand(
                config.GetCommandIdAt(i),
                new HeroCommand.Builder()
                    .WithCommandId(config.GetCommandIdAt(i))
                    .WithName(config.GetCommandNameIdAt(i))
                    .WithDescription(config.GetCommandDescriptionIdAt(i))
                    .WithSpellType(config.GetSpellTypeAt(i))
                    .WithSpellOperations(config.GetCommandOperationsAt(i, mods))
                    .WithIcon(
                        new SpriteCommandIconResource(
                            iconName.Length == 0 ? null : $"{componentsLocator.commandsIconsLocation.path}/{iconName}"
                        )
                    )
                    .WithIconName(iconName)
                    .WithElementRequirements(config.GetFire(i), config.GetAir(i), config.GetEarth(i), config.GetWater(i))
                    .Build()
            );
        }
        return repository;
    }
}
