/*
 * Turns the configurations of races, kindreds, classes and kindred levels into repositories and
 * registers them under the given section of game data. Each operation does its work in Perform,
 * which runs only when the returned enumerator is advanced. The three trait operations walk their
 * configuration by index, build one object per entry and register the filled repository. Progress
 * grows only after that registration, so a reported share means that the repository can already be
 * found.
 */
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Heroes.Definitions;

public sealed class HeroRacesLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IHeroRacesConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IHeroRacesConfig>("")!;
        HeroRacesRepository repository = new();
        // The sheet is fetched with Get, not Require, so it may be null here and is passed on to
        // the builders as it is.
        ISpritesSheet? pictures = servicesProvider.Get<ISpritesSheet>(SubsystemIdentity.COMMON_SPRITES);
        // The index goes to the builder together with the whole configuration, because weights and
        // icon names are looked up by place, not by id.
        for (int i = 0; i < config.racesTotal; i++)
            repository.AddRace(
                config.GetRaceIdAt(i),
                new HeroRace.Builder().WithId(config.GetRaceIdAt(i)).With(config, i, pictures).Build()
            );
        servicesProvider.Register(repository, gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class HeroKindredsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        // Built once before the loop and shared by all kindreds. It comes straight from the
        // configuration, so this operation doesn't depend on HeroKindredLevelsLoadingOperation
        // having run.
        KindredLevelsManager levels = new KindredLevelsManager().InitWith(configs.GetConfig<IHeroKindredLevelsConfig>("")!.kindredLevels);
        IHeroKindredsConfig config = configs.GetConfig<IHeroKindredsConfig>("")!;
        HeroKindredsRepository repository = new();
        ISpritesSheet? pictures = servicesProvider.Get<ISpritesSheet>(SubsystemIdentity.COMMON_SPRITES);
        for (int i = 0; i < config.kindredsTotal; i++)
            repository.AddKindred(
                config.GetKindredIdAt(i),
                new HeroKindred.Builder().WithId(config.GetKindredIdAt(i)).With(config, i, pictures).WithLevels(levels).Build()
            );
        servicesProvider.Register(repository, gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class HeroClassesLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IHeroClassesConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IHeroClassesConfig>("")!;
        HeroClassesRepository repository = new();
        ISpritesSheet? pictures = servicesProvider.Get<ISpritesSheet>(SubsystemIdentity.COMMON_SPRITES);
        for (int i = 0; i < config.classesTotal; i++)
            try
            {
                // The try stands inside the loop, so an ArgumentException costs only the class at
                // hand: it is logged and the next index follows. Later classes still get their own
                // place in the configuration, since i counts skipped entries too. Races and
                // kindreds have no such catch, so there an exception ends the operation before
                // anything is registered.
                repository.AddClass(
                    config.GetClassIdAt(i),
                    new HeroClass.Builder()
                        .WithId(config.GetClassIdAt(i))
                        .With(config, i, pictures)
                        .WithInventorySlots(config.GetSlots(i))
                        .Build()
                );
            }
            catch (ArgumentException fault)
            {
                Log.Error($"HeroClassesLoadingOperation.Perform ~ {fault.Message}");
            }
        servicesProvider.Register(repository, gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class HeroKindredLevelsLoadingOperation(
    IGameServicesProvider servicesProvider,
    GameData gameDataSection,
    float progressFactor
) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IHeroKindredLevelsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IHeroKindredLevelsConfig>("")!;
        servicesProvider.Register(new HeroKindredLevelsRepository(config), gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // Ends without handing back a step, unlike the other operations, which yield once after
        // their work. The keyword also makes the method an iterator.
        yield break;
    }
}
