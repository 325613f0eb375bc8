/*
 * Plays a visit to the campaign's map, most of it in the constructor: the map's services are
 * loaded anew, the fog is built and shown, and then either the next chapter begins or the enemy's
 * armies appear, move and attack. The rules report to this object through its interfaces, as they
 * would to the map's window, and it calls their callbacks at once instead of showing animations.
 * Afterwards the caller can collect resources, choose from the targets and attack. When
 * isChapterOver is set, the enemy had no turn.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// One visit to the campaign's map without a window. All that waits there happens at once: fog burns, the next chapter opens, the enemy has
/// his turn. After a battle, make a new visit.
/// </summary>
public sealed class WindowlessMap
    : IEnemyArmiesAppearanceController,
        IEnemyArmyMoveController,
        IEnemyArmyAttackController,
        IInputBlocker,
        IChaptersController
{
    private readonly WindowlessGame game;
    private readonly IProvincesProvider provinces;
    /// <summary>
    /// Filled once by the constructor. After that, targets leaves out the provinces that it
    /// contains.
    /// </summary>
    private readonly HolesRepository fog;
    private readonly ArmyRaid raid;

    public WindowlessMap(WindowlessGame game)
    {
        this.game = game;
        provinces = game.Get<IProvincesProvider>();
        raid = new(game.Get<IWarmodeStorage>(), provinces);
        // Drops what an earlier visit left in the map's section, so it has to come before the
        // load.
        game.services.Clear(GameData.Warmode);
        // Load creates all the steps but performs only these two. If one fails or doesn't end, its
        // exception leaves the constructor and there is no visit.
        game.Load(WarmodeStarter.Steps, static operation =>
            operation is BoostersLoadingOperation or WarmodeAttackControllerLoadingOperation
        );
        game.Get<IX2ExpAnnouncementController>().Activate();
        fog = LoadFog();
        fog.ShowHoles();
        // This may set isChapterOver by way of Activate, so it has to come before the test: the
        // enemy mustn't move in a profile that is already in the next chapter.
        TryGoOn();
        if (!isChapterOver)
            HaveEnemyMove();
    }

    /// <summary>Whether the profile is in the next chapter now, so that the game has to be opened anew.</summary>
    public bool isChapterOver { get; private set; }

    /// <summary>The provinces that can be attacked from here.</summary>
    public IEnumerable<IProvince> targets =>
        provinces
            .availableProvincesIds.Select(id => provinces.GetProvinceBy(id)!)
            .Where(province =>
                !province.belongToUser
                && !fog.Contains(province.id)
                && game.Get<IProvinceRelations>().IsAtUserBorder(provinces, province.id)
            );

    public void Collect() =>
        new ProvincesHarvest(provinces, game.Get<IResourcesCollector>()).Collect(
            static (_, _) => new DoNotShowResourceCollectionEffectConfig()
        );

    /// <returns>The battle; null when nobody defended the province, or when none of the player's heroes could fight.</returns>
    public WindowlessBattle? Attack(IProvince province, IEnumerable<string> team)
    {
        WarmodeAttackModel model = game.Get<WarmodeAttackModel>();
        // The model has to know the province before it is asked for defenders or a team.
        model.SetProvince(
            new VictimProvince(
                province,
                new ProvinceInfoBuilder(game.Get<ICurrencyRepository>(), game.Get<IInterpreter>()),
                ownerChanged: null
            )
        );
        // An undefended province changes hands without a battle, and the given team isn't looked
        // at.
        if (!model.GetDefenders().Any())
        {
            model.OccupyProvince();
            return null;
        }
        // The heroes that the model has picked make room for the caller's. The copy is needed
        // because each removal changes the team that is being gone through.
        foreach (string hero in model.GetAttackTeam().ToArray())
            model.RemoveHeroFromAttackTeam(hero);
        // A hero whom the model refuses is left out without a word, so the team may be smaller
        // than the one given.
        foreach (string hero in team)
            model.TryAddHeroToAttackTeam(hero);
        // Cleared so that an earlier battle isn't returned when none starts. No frames are passed
        // here, unlike in a duel, so StartBattle must have set the new battle by the time it
        // returns.
        game.choices.battle = null;
        model.StartBattle();
        return game.choices.battle;
    }

    /// <summary>
    /// The raid begins before the callback, so whatever goes on from there finds it under way.
    /// </summary>
    void IEnemyArmiesAppearanceController.ShowEnemyArmyAnimationAt(int provinceId, Action? animationFinishedCallback)
    {
        raid.Begin(provinceId);
        animationFinishedCallback?.Invoke();
    }

    /// <summary>
    /// ArmiesMover has moved the armies before the event asks to show it, so only the callback is
    /// left to do.
    /// </summary>
    void IEnemyArmyMoveController.MoveArmy(int fromProvinceId, int toProvinceId, Action? moveFinishedCallback) =>
        moveFinishedCallback?.Invoke();

    /// <summary>
    /// The raid is finished first, so the callback already sees its outcome.
    /// </summary>
    void IEnemyArmyAttackController.ShowArmyAttack(int victimProvinceId, Action? attackFinishedCallback)
    {
        raid.Finish(victimProvinceId);
        attackFinishedCallback?.Invoke();
    }

    void IInputBlocker.LockInput() { }

    void IInputBlocker.UnlockInput() { }

    /// <summary>
    /// ChaptersTransition gets this object as its controller. Instead of opening the chapter, the
    /// call leaves a mark for the constructor and the caller.
    /// </summary>
    void IChaptersController.Activate() => isChapterOver = true;

    private HolesRepository LoadFog()
    {
        HolesRepository holes = new(provinces, game.Get<IWarmodeStorage>());
        IHolesConfig config = game.Get<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        // Indexes run from 0 to holesTotal - 1. With a total of 0 the fog stays empty.
        for (int i = 0; i < config.holesTotal; i++)
            holes.AddHole(
                new UnseenHole(config.GetHoleId(i), config.GetHoleConnectedProvincesIds(i), config.GetHoleUnlockedProvincesIds(i))
            );
        return holes;
    }

    private void TryGoOn()
    {
        IWarmodeStorage storage = game.Get<IWarmodeStorage>();
        IChaptersProvider chapters = game.Get<IChaptersProvider>();
        IDeviceDisk disk = game.Get<IDeviceDisk>();
        WarmodeStory story = new(
            storage.currentChapter,
            chapters.chaptersTotal,
            new ChaptersRewardsRepository(chapters, game.Get<IRewardsModel>(), storage),
            new ChaptersTransition(storage, disk, this, game.dialogs, game.dialogs)
        );
        if (!new ChapterCompletedCondition(story, provinces).Satisfied())
            return;
        story.SwitchToNextChapter();
        // The constructor ends no frame after the switch, so it is written to the disk here.
        disk.Flush();
    }

    /// <summary>
    /// The order counts: armies that appeared are dealt with first, then the active ones move, and
    /// only then do the events for moves and attacks read the storage that the mover has worked on.
    /// </summary>
    private void HaveEnemyMove()
    {
        IWarmodeStorage storage = game.Get<IWarmodeStorage>();
        new EnemyArmySpawnedEvent(storage, this, game.clock).Invoke();
        new ArmiesMover(
            game.Get<IConfigsRepository>().GetConfig<IEnemyArmiesConfig>("")!,
            storage,
            game.Get<IProvinceRelations>(),
            provinces,
            game.Get<ICurrencyRepository>(),
            game.Get<IRandom<int>>()
        ).MoveActiveArmies();
        new EnemyArmyMovedEvent(storage, this, provinces, this).Invoke();
        new ProvinceAttackedEvent(storage, this).Invoke();
    }

    private sealed class UnseenHole(int id, IEnumerable<int> connectedProvincesIds, IEnumerable<int> unlockedProvincesIds) : IHole
    {
        public event Action? OnHoleAnimationFinished;

        public int id { get; } = id;
        public IEnumerable<int> connectedProvincesIds { get; } = connectedProvincesIds;
        public IEnumerable<int> unlockedProvincesIds { get; } = unlockedProvincesIds;

        public void Hide() { }

        public void ShowBurnt() { }

        /// <summary>
        /// The end of the animation is reported within the call itself, so a listener has to be
        /// there before the burning starts; a later one would miss it.
        /// </summary>
        public void ShowBurning() => OnHoleAnimationFinished?.Invoke();
    }
}
