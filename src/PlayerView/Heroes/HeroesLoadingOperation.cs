/*
 * Makes sure the picture sheets for hero avatars can be loaded, then builds the heroes and their
 * skins and registers them, with the services that work on them, for one game data section.
 * Perform runs as a coroutine: the sheet checks come first, and Register follows only when they
 * succeed. CreateHeroes has to finish before CreateSkins, because a skin is built around its
 * master from the first repository. Both hand their half-filled builders to Build, which adds what
 * the two kinds of hero have in common. On a missing sheet nothing is registered, and OnFailed is
 * the only signal to the outside.
 */
using System.Text.Json;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes;

/// <summary>Loads all heroes: those of the player, those of the computer, and the skins.</summary>
public sealed class HeroesLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ILoadingOperation
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public event Action? OnFailed;

    /// <summary>
    /// The &amp;&amp; stops at the first missing sheet, so at most one message is shown.
    /// </summary>
    public IEnumerator Perform()
    {
        // Battles only show the small portraits.
        bool complete =
            (gameDataSection == GameData.Battle || HasSheet(componentsLocator.heroesAvatarsLocation, "hero avatars"))
            && HasSheet(componentsLocator.heroesMiniAvatarsLocation, "hero mini avatars");
        // Nothing changes the flag inside the loop: after a failed check the coroutine waits here
        // for good, and whoever runs it has to react to OnFailed, which the message's callback
        // raises.
        while (!complete)
            yield return null;
        Register();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    // Only checks that the sheet exists: its pictures are loaded one by one when they are shown.
    private bool HasSheet(ComponentLocator location, string what)
    {
        // Only null counts as missing; a result without any pictures would still pass.
        if (servicesProvider.Require<IAssetsProvider>(location.bundle).LoadAllAssets<Sprite>(location.path) is { } pictures)
        {
            new SpritesSheet(pictures).Release();
            return true;
        }
        servicesProvider
            .Require<IMessageDialog>()
            .ShowMessage($"Cannot load {what} from bundle {location.bundle} at {location.path}", () => OnFailed?.Invoke());
        return false;
    }

    private void Register()
    {
        // The heroes and levels configs must be available by now: the ! makes no check at run
        // time.
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IHeroesConfig config = configs.GetConfig<IHeroesConfig>("")!;
        IHeroLevelsConfig levels = configs.GetConfig<IHeroLevelsConfig>("")!;
        IHeroesStorage storage = servicesProvider.Require<IHeroesStorage>();
        HeroesRepository heroes = CreateHeroes(config, levels, storage),
            skins = CreateSkins(config, levels, storage, heroes);
        // The hero unlocker and the max levels provider work on this combination, so they cover
        // skins too, while the skins unlocker gets the skins alone.
        HeroesCombinedRepository all = new(storage, [heroes, skins]);
        // Heroes and skins have the same repository type. The heroes are registered without an
        // identity, so the skins need one to be told apart.
        servicesProvider.Register(heroes, gameDataSection);
        servicesProvider.Register(all, SubsystemIdentity.EXTENDED_HEROES_REPOSITORY, gameDataSection);
        servicesProvider.Register(skins, SubsystemIdentity.HERO_SKINS_REPOSITORY, gameDataSection);
        servicesProvider.Register(new HeroesUnlocker(all, levels), gameDataSection);
        servicesProvider.Register(new HeroesSkinsUnlocker(skins), SubsystemIdentity.HERO_SKINS_REPOSITORY, gameDataSection);
        servicesProvider.Register(
            new HeroesMaxLevelsProvider(
                all,
                servicesProvider.Get<ICityBuildingsStateStorage>(),
                configs.GetConfig<ICityBuildingsConfig>(""),
                levels,
                servicesProvider.Get<IClock>()
            ),
            gameDataSection
        );
    }

    /// <summary>
    /// Takes bots and the player's heroes in the order of the config, and leaves the skins to
    /// CreateSkins.
    /// </summary>
    private HeroesRepository CreateHeroes(IHeroesConfig config, IHeroLevelsConfig levels, IHeroesStorage storage)
    {
        Dictionary<string, int> minLevels = ReadMinLevels();
        // The repository has to exist before its heroes, since each of the player's heroes is
        // given its HeroLevelChanged.
        HeroesRepository repository = new(storage);
        for (int i = 0; i < config.heroesTotal; i++)
        {
            if (config.IsHeroSkin(i))
                continue;
            // The chain of With calls belongs to the second branch only: a bot gets nothing but
            // what Build adds. The lowest level is the one that ReadMinLevels found for the hero's
            // id, so an action with level 5 gives 5, and a hero that no action names gets 1.
            Hero.Builder builder = config.IsHeroBot(i)
                ? new BotHero.Builder()
                : new UserHero.Builder()
                    .With(storage)
                    .With(levels)
                    .With(servicesProvider.Get<IInventoriesContainer>())
                    .With(repository.HeroLevelChanged)
                    .With(minLevels.GetValueOrDefault(config.GetHeroConfigAt(i).GetHeroId(), 1));
            repository.AddHero(Build(builder, config, i));
        }
        return repository;
    }

    /// <summary>
    /// A skin whose master isn't among the heroes is left out without a message. Unlike heroes,
    /// skins get no lowest level here.
    /// </summary>
    private HeroesRepository CreateSkins(IHeroesConfig config, IHeroLevelsConfig levels, IHeroesStorage storage, HeroesRepository heroes)
    {
        HeroesRepository repository = new(storage);
        for (int i = 0; i < config.heroesTotal; i++)
            if (config.IsHeroSkin(i) && heroes.GetHeroBy(config.GetSkinOfHero(i)) is { } master)
                repository.AddHero(
                    Build(
                        new UserHeroSkin.Builder()
                            .With(master)
                            .With(storage)
                            .With(levels)
                            .With(repository.HeroLevelChanged)
                            .With(servicesProvider.Get<IInventoriesContainer>()),
                        config,
                        i
                    )
                );
        return repository;
    }

    /// <summary>
    /// The index is the place in the config, not in a repository. With a hero, a skin and a hero in
    /// the config, the last one has index 2 here, although it is the second that CreateHeroes adds.
    /// </summary>
    private Hero Build(Hero.Builder builder, IHeroesConfig config, int index)
    {
        Vector4 back = config.GetAvatarBackColor(index);
        return builder
            .With(
                new SpriteHeroResource(
                    $"{componentsLocator.heroesAvatarsLocation.path}/{config.GetAvatarResourceName(index)}",
                    back,
                    config.GetHeroConfigAt(index).GetCharacter()
                ),
                new SpriteHeroResource(
                    $"{componentsLocator.heroesMiniAvatarsLocation.path}/{config.GetMiniAvatarResourceName(index)}",
                    back,
                    config.GetHeroConfigAt(index).GetCharacter()
                )
            )
            .With(config.GetHeroConfigAt(index))
            .With(servicesProvider.Require<IHeroCommandsRepository>())
            .With(servicesProvider.Require<IHeroRacesRepository>().GetRaceBy(config.GetRaceId(index)))
            .With(servicesProvider.Require<IHeroClassesRepository>().GetClassBy(config.GetClassId(index)))
            .With(servicesProvider.Require<IHeroKindredsRepository>().GetKindredBy(config.GetKindredId(index)))
            .Build();
    }

    /// <summary>The levels that heroes start with when a building brings them.</summary>
    private Dictionary<string, int> ReadMinLevels()
    {
        Dictionary<string, int> levels = [];
        // Without this config the dictionary stays empty, and the player's heroes all get the
        // default of 1.
        if (servicesProvider.Require<IConfigsRepository>().GetConfig<IPostBuildActionsConfig>("") is not { } actions)
            return levels;
        for (int i = 0; i < actions.actionsTotal; i++)
        {
            if (actions.GetSettingsAt(i) is not { Length: > 0 } text)
                continue;
            using JsonDocument settings = JsonDocument.Parse(text);
            // Actions of other types are passed over, but an unlock_hero action must have both
            // heroId and level, since GetProperty throws when a property is missing. If two
            // actions name the same hero, the later one wins. TechName shapes the key, which has
            // to equal what GetHeroId returns for CreateHeroes to find it.
            if (settings.RootElement.TryGetProperty("type", out JsonElement type) && type.GetString() == "unlock_hero")
                levels[settings.RootElement.GetProperty("heroId").GetString().TechName()] = settings
                    .RootElement.GetProperty("level")
                    .GetInt32();
        }
        return levels;
    }
}
