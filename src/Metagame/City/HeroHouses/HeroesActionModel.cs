/*
 * Gathers what the heroes' window shows about a people and counts the news for the marker.
 * GetActionInfo builds a fresh snapshot from the repositories at each call: up to three heroes of
 * the people asked for, and the news and errands of every people with unlocked heroes. Changes in
 * levels, upgrades, equipment, coats and inventory are boiled down to three events without data,
 * after which a listener asks for a new snapshot or total.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.City.HeroHouses;

/// <summary>Knows the heroes of the five peoples' houses, and how much news there is about them.</summary>
public interface IHeroesActionModel
{
    /// <summary>
    /// Raised when a hero's level changes to 1.
    /// </summary>
    event Action? OnNewHeroUnlocked;
    event Action? OnActionUpgraded;
    /// <summary>
    /// Raised for other level changes, and for changes of equipment, coats and inventory.
    /// </summary>
    event Action? OnActionStateChanged;

    IHeroesActionInfo GetActionInfo(string kindredId);

    /// <summary>The hero in the coat that he wears now.</summary>
    IHero? GetHeroBy(string heroId);
    int pendingEventsTotal { get; }

    /// <returns>A sentence that names the house with which the hero comes; null when no house brings him.</returns>
    string? GetUnlockCondition(string heroId);
    /// <summary>
    /// HeroesActionModel inherits this from ListeningObject.
    /// </summary>
    void Release();
}

/// <summary>One people, and up to three of its heroes.</summary>
public interface IHeroesActionInfo
{
    string kindredId { get; }
    string kindredName { get; }
    string kindredDescription { get; }
    IHeroInfo? firstHeroInfo { get; }
    IHeroInfo? secondHeroInfo { get; }
    IHeroInfo? thirdHeroInfo { get; }

    /// <summary>Whether there are heroes of this people whom the player hasn't looked at yet.</summary>
    bool HasUnwatchedHeroes(string kindredId);

    /// <summary>Whether there is something to do for a hero of this people.</summary>
    bool HasErrands(string kindredId);
}

public interface IHeroInfo
{
    string id { get; }
    string nameId { get; }
    IHeroResource avatar { get; }

    /// <summary>Whether the player has seen all news about the hero.</summary>
    bool infoWatched { get; }

    /// <summary>Whether there is something to do for him, such as a thing to put on.</summary>
    bool hasErrand { get; }
}

public sealed class HeroesActionModel : ListeningObject, IHeroesActionModel
{
    private readonly IInterpreter interpreter;
    private readonly IHeroesRepository heroesRepository;
    private readonly IPostBuildActionsRepository postBuildActionsRepository;
    private readonly IActionsUpgradeController actionsUpgradeController;
    private readonly IInventoryRepository inventoryRepository;
    private readonly IHeroesRepository coats;

    /// <param name="coats">All coats that heroes can wear instead of their own clothes.</param>
    public HeroesActionModel(
        IInterpreter interpreter,
        IHeroesRepository heroesRepository,
        IPostBuildActionsRepository postBuildActionsRepository,
        IActionsUpgradeController actionsUpgradeController,
        IInventoryRepository inventoryRepository,
        IHeroInventoryAttachingHandler inventoryAttachingHandler,
        IHeroesRepository coats
    )
    {
        this.interpreter = interpreter;
        this.heroesRepository = heroesRepository;
        this.postBuildActionsRepository = postBuildActionsRepository;
        this.actionsUpgradeController = actionsUpgradeController;
        this.inventoryRepository = inventoryRepository;
        this.coats = coats;
        Listen(() => heroesRepository.OnHeroLevelChanged += LevelChanged, () => heroesRepository.OnHeroLevelChanged -= LevelChanged);
        Listen(
            () => actionsUpgradeController.OnActionUpgradeStateChanged += Upgraded,
            () => actionsUpgradeController.OnActionUpgradeStateChanged -= Upgraded
        );
        Listen(
            () => inventoryAttachingHandler.OnInventoryAttached += Dressed,
            () => inventoryAttachingHandler.OnInventoryAttached -= Dressed
        );
        Listen(
            () => inventoryAttachingHandler.OnInventoryDetached += Dressed,
            () => inventoryAttachingHandler.OnInventoryDetached -= Dressed
        );
        // Changes of coat are reported by the coats' repository, not by the one with the player's
        // heroes.
        Listen(() => coats.OnHeroSkinChanged += Changed, () => coats.OnHeroSkinChanged -= Changed);
        Listen(
            () => inventoryRepository.OnInventoriesQuantityChanged += TellChange,
            () => inventoryRepository.OnInventoriesQuantityChanged -= TellChange
        );
    }

    public event Action? OnNewHeroUnlocked;
    public event Action? OnActionUpgraded;
    public event Action? OnActionStateChanged;

    /// <summary>
    /// Unwatched heroes count only while the Heroes action is available. Each unlocked hero adds 1
    /// if he finds something to wear, plus his number of improvable things. With 2 unwatched heroes
    /// and one hero who has something to wear and 3 things to improve, the total is 2 + 1 + 3 = 6,
    /// or 4 while the action is unavailable.
    /// </summary>
    public int pendingEventsTotal =>
        (actionsUpgradeController.IsActionAvailable(CityBuilderAction.Heroes) ? heroesRepository.unwatchedHeroesTotal : 0)
        + heroesRepository.unlockedUserHeroes.Sum(hero =>
            (hero.FindsSomethingToWear(inventoryRepository) ? 1 : 0) + hero.CountImprovable(inventoryRepository)
        );

    public IHero? GetHeroBy(string heroId) => coats.GetActiveSkin(heroId);

    public IHeroesActionInfo GetActionInfo(string kindredId)
    {
        // The ids of the heroes whom some building unlocks, as a set because it is asked for each
        // locked hero below.
        HashSet<string> coming =
        [
            .. postBuildActionsRepository.GetActions<UnlockHeroPostBuildAction>().Select(static action => action.unlockHeroId),
        ];
        // A locked hero appears only if a building can bring him. The repository's order decides
        // who gets the three places, and heroes beyond the third are left out. InfoAt reads this
        // array, so it must be filled before the info is made.
        IHero[] heroes =
        [
            .. heroesRepository.userHeroes.Where(hero =>
                hero.heroKindred?.id == kindredId && (hero.currentLevel > 0 || coming.Contains(hero.id))
            ),
        ];
        HeroesActionInfo info = new(
            kindredId,
            interpreter.Translate(HeroKindred.PeopleId(kindredId)),
            interpreter.Translate($"default/ID_{kindredId.ToUpperInvariant()}_KINDRED_DESC"),
            InfoAt(0),
            InfoAt(1),
            InfoAt(2)
        );
        // Goes through all unlocked heroes and not just those of the people asked for, because the
        // info must answer HasUnwatchedHeroes and HasErrands for the other peoples as well. A hero
        // without a people is skipped.
        foreach (IHero hero in heroesRepository.unlockedUserHeroes)
            if (hero.heroKindred is { } kindred)
            {
                // An errand counts as news too: a hero who has been looked at but has something to
                // put on still marks his people.
                info.SetKindredUnwatchedHeroesStatus(
                    kindred.id,
                    info.HasUnwatchedHeroes(kindred.id) || !heroesRepository.HeroesInfoWatched(hero.id) || HasErrand(hero)
                );
                if (HasErrand(hero))
                    info.errands.Add(kindred.id);
            }
        return info;

        bool HasErrand(IHero hero) => hero.HasErrand(inventoryRepository);

        HeroInfo? InfoAt(int index)
        {
            // A people with fewer than three heroes leaves the remaining places null.
            if (index >= heroes.Length)
                return null;
            IHero hero = heroes[index];
            // Only the picture comes from the coat that is worn; the id, name and level stay those
            // of the hero himself. Without an active coat his own picture is used.
            IHeroResource avatar = (coats.GetActiveSkin(hero.id) ?? hero).avatarResource;
            // A hero without a short name gets his full one, and a locked hero is shown as a
            // shadow. A locked hero also counts as watched, so he brings no news; an unlocked one
            // does so only when he has been looked at and has no errand.
            return new(
                hero.id,
                hero.shortNameId.Length > 0 ? hero.shortNameId : hero.nameId,
                hero.currentLevel > 0 ? avatar : new ShadowHeroResource(avatar),
                hero.currentLevel < 1 || heroesRepository.HeroesInfoWatched(hero.id) && !HasErrand(hero),
                HasErrand(hero)
            );
        }
    }

    /// <summary>
    /// Takes the first building action that unlocks the hero, and puts the building's translated
    /// name in place of {[BUILDING_NAME]} in the translated sentence.
    /// </summary>
    public string? GetUnlockCondition(string heroId) =>
        postBuildActionsRepository.GetActions<UnlockHeroPostBuildAction>().FirstOrDefault(action => action.unlockHeroId == heroId)
            is not { } bringing
            ? null
            : interpreter
                .Translate("default/ID_UPGRADE_BUILDING_TO_UNLOCK_HERO")
                .Replace("{[BUILDING_NAME]}", interpreter.Translate("city/" + bringing.unlockBuildingGradeId));

    private void LevelChanged(IHero hero)
    {
        // Level 1 is the first level of an unlocked hero, so reaching it is reported as a new
        // hero; reaching level 2 or more is an ordinary change. Only one of the two events is
        // raised.
        if (hero.currentLevel == 1)
            OnNewHeroUnlocked?.Invoke();
        else
            TellChange();
    }

    private void Upgraded(CityBuilderAction action)
    {
        // Upgrades of the city's other actions are not passed on.
        if (action == CityBuilderAction.Heroes)
            OnActionUpgraded?.Invoke();
    }

    /// <summary>
    /// Serves both putting on and taking off. Who and what changed is dropped, because the
    /// listeners read everything anew.
    /// </summary>
    private void Dressed(IHero hero, IInventory thing) => TellChange();

    private void Changed(IHero hero, IHero coat) => TellChange();

    private void TellChange() => OnActionStateChanged?.Invoke();

    /// <summary>
    /// The snapshot that GetActionInfo fills before handing it out. It doesn't follow later
    /// changes, so a new one is needed after each event.
    /// </summary>
    public sealed class HeroesActionInfo(
        string kindredId,
        string kindredName,
        string kindredDescription,
        IHeroInfo? first,
        IHeroInfo? second,
        IHeroInfo? third
    ) : IHeroesActionInfo
    {
        /// <summary>
        /// Holds only peoples with at least one unlocked hero; the others have no entry.
        /// </summary>
        private readonly Dictionary<string, bool> unwatchedHeroStatus = [];

        public string kindredId { get; } = kindredId;
        public string kindredName { get; } = kindredName;
        public string kindredDescription { get; } = kindredDescription;
        public IHeroInfo? firstHeroInfo { get; } = first;
        public IHeroInfo? secondHeroInfo { get; } = second;
        public IHeroInfo? thirdHeroInfo { get; } = third;

        /// <summary>The peoples among whom there is something to do.</summary>
        public HashSet<string> errands { get; } = [];

        /// <summary>
        /// A people without an entry gives false, so any id may be asked for.
        /// </summary>
        public bool HasUnwatchedHeroes(string kindredId) => unwatchedHeroStatus.GetValueOrDefault(kindredId);

        public bool HasErrands(string kindredId) => errands.Contains(kindredId);

        /// <summary>Notes whether a people has heroes who haven't been looked at. Once true it stays true.</summary>
        public void SetKindredUnwatchedHeroesStatus(string kindredId, bool status) =>
            unwatchedHeroStatus[kindredId] = HasUnwatchedHeroes(kindredId) || status;
    }

    /// <summary>
    /// One place in the window, fixed when the snapshot is made. For a locked hero the avatar is
    /// already the shadow.
    /// </summary>
    public sealed record HeroInfo(string id, string nameId, IHeroResource avatar, bool infoWatched, bool hasErrand) : IHeroInfo;
}
