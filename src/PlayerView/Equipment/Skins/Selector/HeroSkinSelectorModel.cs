/*
 * Prepares the skins of a hero for the selector and carries out the choice. It joins two sources:
 * the repository knows which skins are unlocked and active, and the skin tasks know which are
 * earned but not taken. GetSkinsInfoFor gives the whole list once, and after that
 * OnSkinInfoUpdated brings a new description of a single skin when its task is completed or it is
 * unlocked. The descriptions hold values from the moment they were made, so they don't follow
 * later changes by themselves.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;
using Viruzurive.PlayerView.Equipment.Skins.Window;

namespace Viruzurive.PlayerView.Equipment.Skins.Selector;

public delegate void HeroSkinUnlockCheckResultDelegate(bool unlocked);

public delegate void HeroSkinInfoUpdatedDelegate(IHeroSkinInfo info);

public interface IHeroSkinSelectorModel
{
    event HeroSkinInfoUpdatedDelegate? OnSkinInfoUpdated;

    /// <summary>The hero's looks. His own comes first, whichever of his skins was asked for.</summary>
    IReadOnlyList<IHeroSkinInfo> GetSkinsInfoFor(string heroId);
    void ShowSkinInfo(string heroId);

    /// <summary>Checks whether the player has the skin. If he lacks it, this also opens the window that tells how to get it.</summary>
    void CheckSkinUnlocked(string skinId, HeroSkinUnlockCheckResultDelegate checkResultCallback);
    /// <summary>
    /// Gives back the chosen look itself, not the hero to whom it belongs.
    /// </summary>
    IHero ActivateSkin(string skinId);
}

public interface IHeroSkinInfo
{
    string heroId { get; }
    IHeroResource avatar { get; }
    string heroNameLocalizationId { get; }
    bool skinInUse { get; }
    bool skinLocked { get; }

    /// <summary>Whether the skin is earned, but not taken yet.</summary>
    bool skinReadyToTake { get; }
}

public sealed class HeroSkinSelectorModel : ListeningObject, IHeroSkinSelectorModel
{
    private readonly IHeroesRepository heroesRepository;
    private readonly IHeroSkinModel skinsModel;
    private readonly IHeroSkinInfoDisplay skinInfoDisplay;

    public HeroSkinSelectorModel(
        IHeroesRepository heroesRepository,
        IHeroesUnlocker heroesUnlocker,
        IHeroSkinModel skinsModel,
        IHeroSkinInfoDisplay skinInfoDisplay
    )
    {
        (this.heroesRepository, this.skinsModel, this.skinInfoDisplay) = (heroesRepository, skinsModel, skinInfoDisplay);
        Listen(() => heroesUnlocker.OnHeroUnlocked += SkinUnlocked, () => heroesUnlocker.OnHeroUnlocked -= SkinUnlocked);
        Listen(() => skinsModel.OnTaskChanged += TaskChanged, () => skinsModel.OnTaskChanged -= TaskChanged);
    }

    public event HeroSkinInfoUpdatedDelegate? OnSkinInfoUpdated;

    /// <summary>
    /// The id may be that of a hero or of one of his skins, but it must exist, or reading
    /// skinOfHero throws.
    /// </summary>
    public IReadOnlyList<IHeroSkinInfo> GetSkinsInfoFor(string heroId)
    {
        // Collected once, so that the tasks aren't searched again for each skin.
        HashSet<string> ready = [.. skinsModel.allTasks.Where(static task => task.isCompleted).Select(static task => task.reward)];
        IHero hero = heroesRepository.GetHeroBy(heroId)!;
        // Goes from a skin to its hero. For skin B of hero A, hero becomes A, and the list is A
        // followed by all skins of A, B among them.
        if (hero.skinOfHero.Length > 0)
            hero = heroesRepository.GetHeroBy(hero.skinOfHero)!;
        string? active = heroesRepository.GetActiveSkin(hero.id)?.id;
        // The hero's own look counts as in use when no skin is active, and is never described as
        // locked. A skin is ready only while it is still locked: once unlocked, its completed task
        // no longer matters.
        return
        [
            Describe(hero, active == hero.id || active is null),
            .. heroesRepository
                .userHeroes.Where(skin => skin.skinOfHero == hero.id)
                .Select(skin => Describe(skin, active == skin.id, !skin.unlocked, !skin.unlocked && ready.Contains(skin.id))),
        ];
    }

    public void ShowSkinInfo(string heroId) => skinInfoDisplay.ShowFor(heroesRepository.GetHeroBy(heroId)!);

    public void CheckSkinUnlocked(string skinId, HeroSkinUnlockCheckResultDelegate checkResultCallback)
    {
        bool unlocked = heroesRepository.GetHeroBy(skinId) is { unlocked: true };
        // The info window is asked for before the callback runs. The callback gets its answer
        // within this same call.
        if (!unlocked)
            ShowSkinInfo(skinId);
        checkResultCallback(unlocked);
    }

    public IHero ActivateSkin(string skinId)
    {
        IHero skin = heroesRepository.GetHeroBy(skinId)!;
        // The first id is the hero, the second his look. Skin B of hero A gives (A, B), and A's
        // own look gives (A, A), which GetSkinsInfoFor recognizes as the own look in use.
        heroesRepository.SetActiveSkin(skin.skinOfHero.Length > 0 ? skin.skinOfHero : skin.id, skin.id);
        return skin;
    }

    /// <summary>
    /// The defaults fit a look that the player already has.
    /// </summary>
    private static HeroSkinInfo Describe(IHero hero, bool inUse, bool locked = false, bool ready = false) =>
        new(hero.id, hero.avatarResource, hero.nameId, inUse, locked, ready);

    private void TaskChanged(IHeroSkinTask task)
    {
        // Progress short of completion isn't reported, nor is a skin the player already has. What
        // remains is earned but not taken, hence both locked and ready.
        if (task.isCompleted && heroesRepository.GetHeroBy(task.reward) is { unlocked: false } skin)
            OnSkinInfoUpdated?.Invoke(Describe(skin, inUse: false, locked: true, ready: true));
    }

    // A new skin isn't put on by itself: the look in use stays selected.
    private void SkinUnlocked(string heroId)
    {
        // A hero unlocked as himself is reported in use, and a skin of another hero isn't. Both
        // are described as no longer locked.
        if (heroesRepository.GetHeroBy(heroId) is { } hero)
            OnSkinInfoUpdated?.Invoke(Describe(hero, hero.skinOfHero.Length == 0 || hero.skinOfHero == hero.id));
    }

    public sealed record HeroSkinInfo(
        string heroId,
        IHeroResource avatar,
        string heroNameLocalizationId,
        bool skinInUse,
        bool skinLocked,
        bool skinReadyToTake
    ) : IHeroSkinInfo;
}
