using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Figures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Portraits;

/// <summary>A large portrait on its coloured back.</summary>
public sealed class ImageAvatarView : ComponentUnderProfiler, IHeroPortrait
{
    private Image? heroAvatar;

    public Image? heroAvatarBack { get; init; }

    public void Fit() => heroAvatar?.SetNativeSize();

    public T? GetRenderingComponent<T>()
        where T : class => heroAvatar as T;

    public T? GetBackRenderingComponent<T>()
        where T : class => heroAvatarBack as T;

    protected override void Created()
    {
        base.Created();
        heroAvatar = Find<Image>();
    }
}

/// <summary>A small portrait that can be touched.</summary>
public abstract class MiniAvatarViewBase : TouchableView, IHeroPortrait
{
    public abstract bool empty { get; }
    public abstract float size { get; }

    public virtual T? GetBackRenderingComponent<T>()
        where T : class => null;

    public abstract T? GetRenderingComponent<T>()
        where T : class;

    public virtual void ShowFigure(string? character) { }

    public abstract void Clear();

    /// <summary>Takes over the portrait that the other view shows, if it is of the same kind.</summary>
    public abstract void CloneAvatarFrom(MiniAvatarViewBase other);

    public void Show() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;
}

/// <summary>The text below a portrait: the hero's name and level.</summary>
public sealed class HeroTitle : ComponentUnderProfiler
{
    private (int Level, bool IsLimit) shown;

    public required LocalizedText heroName { get; init; }
    public required LocalizedText level { get; init; }
    public string emptyKey { get; init; } = "";

    /// <param name="isLimit">Whether the hero learns nothing more at this level.</param>
    public void ShowWith(string nameId, int heroLevel, bool isLimit = false)
    {
        (heroName.key, level.key) = (nameId, isLimit ? "default/ID_HERO_LEVEL_LIMIT" : "default/ID_HERO_LEVEL");
        level.SetParameter("LEVEL", heroLevel.ToString(CultureInfo.InvariantCulture));
        (shown, level.sceneObject.active) = ((heroLevel, isLimit), true);
    }

    /// <summary>Labels the portrait as a skin of the named hero, in place of a level.</summary>
    public void ShowAsCoat() => level.key = "skins/ID_COAT";

    /// <summary>Copies the title of another portrait. Without one, it is empty or says what can be done in this place.</summary>
    public void ShowAs(HeroTitle? other)
    {
        if (other is not null)
        {
            ShowWith(other.heroName.key, other.shown.Level, other.shown.IsLimit);
            return;
        }
        (heroName.key, level.sceneObject.active) = (emptyKey, false);
        if (emptyKey.Length == 0)
            heroName.Get<ITextLabel>().text = ""; // an empty key would leave the name of whoever stood here
    }
}

public class ImageMiniAvatarView : MiniAvatarViewBase
{
    private Image? picture;
    private string? character;

    /// <summary>The text below the portrait; none where the face is enough.</summary>
    public HeroTitle? title { get; init; }

    /// <summary>The image with the face. It is on the view's own object unless the template sets another.</summary>
    public Image heroAvatar
    {
        get => picture ??= Get<Image>();
        init => picture = value;
    }

    /// <summary>The whole fighter, where he stands in place of a face.</summary>
    public LentFigure? figure { get; init; }
    public override bool empty => heroAvatar.Find<LentPicture>()?.path is null;
    public override float size => sceneObject.rectangle.rect.Width;

    public override T? GetRenderingComponent<T>()
        where T : class => heroAvatar as T;

    /// <summary>Fades whoever is seen here, while he is pulled away.</summary>
    public void Fade(float alpha)
    {
        heroAvatar.alpha = alpha;
        if (figure is not null)
            figure.Get<FigureImage>().alpha = alpha;
    }

    /// <summary>Remembers his figure also where only his face is seen: a place that takes over the portrait may show it.</summary>
    public override void ShowFigure(string? character)
    {
        this.character = character;
        figure?.Show(character);
    }

    public override void Clear()
    {
        ShowFigure(null);
        heroAvatar.Lend(null);
        heroAvatar.color = Vector4.Zero;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        if (other is not ImageMiniAvatarView view)
            return;
        heroAvatar.LendFrom(view.heroAvatar);
        heroAvatar.color = view.heroAvatar.color;
        ShowFigure(view.character);
    }
}

/// <summary>The portrait of one of the player's heroes: his health, whether he is busy, and whether he may be chosen.</summary>
public sealed class UserHeroAvatar : ImageMiniAvatarView
{
    private int restoreTime;

    public event Action? OnAvatarInUse;
    public event Action? OnAvatarFilled;

    /// <summary>The curtain that covers the share of the hero's health that is missing.</summary>
    public required Image healthCurtain { get; init; }

    /// <summary>The bar below a wounded hero who stands there from head to foot. Nothing could cover him.</summary>
    public Bar? healthBar { get; init; }
    public required TextTimerView healthRestoreView { get; init; }
    public required Image deadIcon { get; init; }
    public required SceneObject lockEntity { get; init; }

    public bool inUse { get; private set; }

    private float missingHealth
    {
        get => healthCurtain.fillAmount;
        set
        {
            healthCurtain.fillAmount = value;
            if (healthBar is not null)
                (healthBar.share, healthBar.sceneObject.active) = (1 - value, value > 0);
        }
    }

    public void ShowInUse()
    {
        SetHealthRestoreTime(0);
        missingHealth = 0;
        SetInUse(true);
        OnAvatarInUse?.Invoke();
    }

    public void ShowFree() => SetInUse(false);

    public void ShowLocked(bool locked) => lockEntity.active = locked;

    public override void Clear()
    {
        base.Clear();
        SetHealthRestoreTime(0);
        missingHealth = 0;
        deadIcon.sceneObject.active = false;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        base.CloneAvatarFrom(other);
        if (other is not UserHeroAvatar hero)
            return;
        SetHealthRestoreTime(hero.restoreTime);
        missingHealth = hero.missingHealth;
        deadIcon.sceneObject.active = hero.deadIcon.sceneObject.active;
        OnAvatarFilled?.Invoke();
    }

    /// <param name="healthPercent">The health from 0 to 1. Dead heroes have a sign in place of the curtain.</param>
    public void SetHealthPercent(float healthPercent)
    {
        deadIcon.sceneObject.active = healthPercent == 0;
        missingHealth = healthPercent == 0 ? 0 : 1 - HealthShare.Shown(healthPercent);
    }

    /// <summary>Shows the time until the hero is healed. Healthy heroes show none.</summary>
    public void SetHealthRestoreTime(int timeLeft)
    {
        healthRestoreView.time = restoreTime = timeLeft;
        healthRestoreView.sceneObject.active = timeLeft > 0;
    }

    // Busy heroes are grey.
    private void SetInUse(bool used)
    {
        inUse = used;
        heroAvatar.effectAmount = used ? 1 : 0;
    }
}

/// <summary>A portrait in a group from which the player chooses one.</summary>
public sealed class UserHeroAvatarWithHighlight : MiniAvatarViewBase
{
    public required Image heroAvatar { get; init; }
    public required SceneObject highlight { get; init; }
    public override bool empty => heroAvatar.Find<LentPicture>()?.path is null;
    public override float size => heroAvatar.rectangle.rect.Width;

    public void SetSelected(bool selected) => highlight.active = selected;

    public override T? GetRenderingComponent<T>()
        where T : class => heroAvatar as T;

    public override void Clear()
    {
        heroAvatar.Lend(null);
        heroAvatar.color = Vector4.Zero;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        if (other is not UserHeroAvatarWithHighlight view)
            return;
        heroAvatar.LendFrom(view.heroAvatar);
        heroAvatar.color = view.heroAvatar.color;
    }
}
