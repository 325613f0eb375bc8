/*
 * Builds the heroes whom the player meets in a duel or looks at beforehand.
 * PvpOpponentHeroesFactory joins the opponent's data, if there is any, with a hero of this game,
 * and feeds both to PvpOpponentHero.Builder. The builder then creates a hero whose level is read
 * from his storage once, at construction.
 */
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Duels.Opponents;

/// <summary>A hero of somebody else. A bot leads him, and nothing changes him.</summary>
public sealed class PvpOpponentHero(
    string id,
    IHeroesStorage storage,
    IInventoriesContainer inventoriesContainer,
    IHeroLevelsConfig levelsConfig
) : UserHero(id, storage, inventoriesContainer, levelsConfig, storage.GetHeroLevel(id))
{
    public override bool isBot => true;

    /// <summary>
    /// Hides the inherited Builder, so that PvpOpponentHero.Builder makes heroes of this type.
    /// </summary>
    public new sealed class Builder : Hero.Builder
    {
        /// <summary>
        /// CreateCustomHero passes these three fields on unchecked, so each of the three With
        /// methods must be called before the hero is built; a forgotten one would put null into the
        /// hero.
        /// </summary>
        private IHeroesStorage heroesStorage = null!;
        private IHeroLevelsConfig levelsConfig = null!;
        private IInventoriesContainer inventoriesContainer = null!;

        public Builder With(IHeroesStorage storage) => Set(heroesStorage = storage);

        public Builder With(IHeroLevelsConfig config) => Set(levelsConfig = config);

        public Builder With(IInventoriesContainer container) => Set(inventoriesContainer = container);

        /// <summary>No stats are set here: the hero's storage already has them.</summary>
        protected override Hero CreateCustomHero() =>
            new PvpOpponentHero(heroConfig.GetHeroId(), heroesStorage, inventoriesContainer, levelsConfig);

        /// <summary>
        /// Ignores its argument, which is there only so that an assignment and the return of the
        /// builder fit into one expression.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}

public interface IPvpOpponentHeroesFactory
{
    /// <param name="remoteHeroData">None for a copy of the player's own hero.</param>
    /// <param name="commonHeroData">The hero of this game on whom the opponent's hero is based.</param>
    IHero CreateHero(string heroId, IPvpOpponentHeroData? remoteHeroData, IHero commonHeroData);
}

public sealed class PvpOpponentHeroesFactory(
    IHeroCommandsRepository commandsRepository,
    IHeroLevelsConfig levelsConfig,
    IPvpHeroInventoriesContainerFactory inventoriesContainerFactory
) : ObjectUnderProfiler, IPvpOpponentHeroesFactory
{
    /// <summary>
    /// The id reaches the hero through PvpHeroConfig alone, so it may differ from the id of
    /// commonHeroData, as with the suffixed enemies of a battle. Class, kindred, race and avatars
    /// come from commonHeroData in either case.
    /// </summary>
    public IHero CreateHero(string heroId, IPvpOpponentHeroData? remoteHeroData, IHero commonHeroData) =>
        new PvpOpponentHero.Builder()
            .With(new PvpHeroStorage(remoteHeroData, commonHeroData))
            .With(inventoriesContainerFactory.CreateContainer(remoteHeroData?.inventories))
            .With(levelsConfig)
            .With(commonHeroData.heroClass)
            .With(commonHeroData.heroKindred)
            .With(commonHeroData.avatarResource, commonHeroData.miniAvatarResource)
            .With(commonHeroData.heroRace)
            .With(commandsRepository)
            .With(new PvpHeroConfig(heroId, remoteHeroData, commonHeroData))
            .Build();
}
