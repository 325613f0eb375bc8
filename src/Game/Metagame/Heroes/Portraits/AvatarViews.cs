/*
 * Places for heroes' portraits, large and small, that a hero's picture fills through
 * GetRenderingComponent and GetBackRenderingComponent. The small ones share MiniAvatarViewBase, so
 * they can be cleared, measured and copied from one another. Their pictures are lent by path, and
 * an avatar counts as empty when no path is lent. UserHeroAvatar lays health, healing time, a lock
 * and a busy state over the picture.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Game.Metagame.Heroes.Portraits;

/// <summary>A large portrait on its coloured back.</summary>
public sealed class ImageAvatarView : ComponentUnderProfiler, IHeroPortrait
{
    /// <summary>
    /// Null until Created has run; before that Fit does nothing and the portrait gives no image.
    /// </summary>
    private Image? heroAvatar;

    public Image? heroAvatarBack { get; init; }

    public void Fit() => heroAvatar?.SetNativeSize();
    /// <summary>
    /// The cast answers a request for any type the image is not with null, so callers must check
    /// the result.
    /// </summary>
    public T? GetRenderingComponent<T>() where T : class => heroAvatar as T;
    public T? GetBackRenderingComponent<T>() where T : class => heroAvatarBack as T;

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

    /// <summary>
    /// Small portraits have no back unless a subclass gives one.
    /// </summary>
    public virtual T? GetBackRenderingComponent<T>() where T : class => null;
    public abstract T? GetRenderingComponent<T>() where T : class;
    public abstract void Clear();

    /// <summary>Takes over what the other shows, if it is of the same kind.</summary>
    public abstract void CloneAvatarFrom(MiniAvatarViewBase other);

    public void Show() => sceneObject.active = true;
    public void Hide() => sceneObject.active = false;
}

public class ImageMiniAvatarView : MiniAvatarViewBase
{
    private Image? picture;

    /// <summary>
    /// Found at first use and then kept, so the avatar can be filled or cleared without waiting for
    /// Created.
    /// </summary>
    public Image heroAvatar => picture ??= Get<Image>();
    /// <summary>
    /// Looks at the lent path, not at the sprite: an image that was given a sprite directly still
    /// counts as empty.
    /// </summary>
    public override bool empty => heroAvatar.Find<LentPicture>()?.path is null;
    public override float size => sceneObject.rectangle.rect.Width;

    public override T? GetRenderingComponent<T>() where T : class => heroAvatar as T;

    public override void Clear()
    {
        heroAvatar.Lend(null);
        // Zero also takes away the alpha, so no blank rectangle stays behind once the picture is
        // gone.
        heroAvatar.color = Vector4.Zero;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        if (other is not ImageMiniAvatarView view) return;
        heroAvatar.LendFrom(view.heroAvatar);
        // Clear makes the image transparent, so the colour must come along or a copied picture
        // would stay unseen.
        heroAvatar.color = view.heroAvatar.color;
    }
}

/// <summary>One of the player's heroes: how he feels, whether he is busy, whether he may be chosen.</summary>
public sealed class UserHeroAvatar : ImageMiniAvatarView
{
    /// <summary>
    /// Only the height is zero, which folds the curtain away and keeps its width.
    /// </summary>
    private static readonly Vector3 noCurtain = new(1, 0, 1);

    /// <summary>
    /// A copy of what the timer was last set to, kept so that CloneAvatarFrom can read it from the
    /// other avatar.
    /// </summary>
    private int restoreTime;

    public event Action? OnAvatarInUse;
    public event Action? OnAvatarFilled;

    /// <summary>Covers the share of his health that is missing.</summary>
    public required Image healthCurtain { get; init; }
    public required TextTimerView healthRestoreView { get; init; }
    public required Image deadIcon { get; init; }
    public required SceneObject lockEntity { get; init; }
    public bool inUse { get; private set; }

    public void ShowInUse()
    {
        // A busy hero shows neither healing time nor missing health, so both are taken away before
        // he turns grey.
        SetHealthRestoreTime(0);
        healthCurtain.transform.localScale = noCurtain;
        SetInUse(true);
        OnAvatarInUse?.Invoke();
    }

    /// <summary>
    /// Brings back only the colour. Timer and curtain stay as ShowInUse left them until they are
    /// set again.
    /// </summary>
    public void ShowFree() => SetInUse(false);
    public void ShowLocked(bool locked) => lockEntity.active = locked;

    public override void Clear()
    {
        base.Clear();
        SetHealthRestoreTime(0);
        healthCurtain.transform.localScale = noCurtain;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        base.CloneAvatarFrom(other);
        // The base has already copied the picture. From a plain picture avatar nothing more can be
        // taken, and OnAvatarFilled is not raised.
        if (other is not UserHeroAvatar hero) return;
        // Healing time, curtain and sign of death are copied; the busy state and the lock stay
        // this avatar's own.
        SetHealthRestoreTime(hero.restoreTime);
        healthCurtain.transform.localScale = hero.healthCurtain.transform.localScale;
        deadIcon.sceneObject.active = hero.deadIcon.sceneObject.active;
        OnAvatarFilled?.Invoke();
    }

    /// <param name="healthPercent">0 to 1. The dead have a sign instead of a curtain.</param>
    public void SetHealthPercent(float healthPercent)
    {
        deadIcon.sceneObject.active = healthPercent == 0;
        // The curtain's height is the missing share: 0.3 health gives 0.7, full health gives 0.
        // The exact 0 is kept apart, as it would otherwise cover the whole portrait beneath the
        // sign.
        healthCurtain.transform.localScale = healthPercent == 0 ? noCurtain : new(1, 1 - healthPercent, 1);
    }

    public void SetHealthRestoreTime(int timeLeft) => healthRestoreView.time = restoreTime = timeLeft;

    // Busy heroes are grey.
    private void SetInUse(bool used)
    {
        // The flag and the grey effect change only here, so they agree.
        inUse = used;
        heroAvatar.effectAmount = used ? 1 : 0;
    }
}

/// <summary>One of several of whom one is chosen.</summary>
public sealed class UserHeroAvatarWithHighlight : MiniAvatarViewBase
{
    /// <summary>
    /// Set from outside, unlike in ImageMiniAvatarView, so the image may sit on another object than
    /// the highlight.
    /// </summary>
    public required Image heroAvatar { get; init; }
    public required SceneObject highlight { get; init; }
    public override bool empty => heroAvatar.Find<LentPicture>()?.path is null;
    /// <summary>
    /// Measures the picture itself, not the whole object with its highlight.
    /// </summary>
    public override float size => heroAvatar.rectangle.rect.Width;

    public void SetSelected(bool selected) => highlight.active = selected;
    public override T? GetRenderingComponent<T>() where T : class => heroAvatar as T;

    public override void Clear()
    {
        heroAvatar.Lend(null);
        heroAvatar.color = Vector4.Zero;
    }

    public override void CloneAvatarFrom(MiniAvatarViewBase other)
    {
        // Pictures pass only between avatars of this same kind; any other is ignored. The
        // highlight is not copied.
        if (other is not UserHeroAvatarWithHighlight view) return;
        heroAvatar.LendFrom(view.heroAvatar);
        heroAvatar.color = view.heroAvatar.color;
    }
}
