/*
 * Shows one kindred's heroes and reports the player's clicks as events, leaving the choice of what
 * to show to its listeners. A click on an emblem only raises OnKindredChanged; the window changes
 * when someone answers with a new FillWith. FillWith marks the chosen KindredButton, sets the
 * title and lands, and gives each place either a HeroPanel or an InfoPanel. ShadowHeroResource
 * stands apart from this path: it wraps a hero's picture and darkens the figure.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.City.HeroHouses;

public interface IHeroesActionView
{
    event Action<string>? OnKindredChanged;
    event Action<string>? OnHeroInfoRequired;
    event Action? OnViewDestroyed;

    void FillWith(IHeroesActionInfo info);
    void Open();
    void ShowMessage(string messageId);
}

/// <summary>The window of one people's heroes, standing on their land. Buttons lead to the other peoples.</summary>
public sealed class HeroesActionView : Widget, IHeroesActionView
{
    /// <summary>
    /// Null until the first FillWith; the info button does nothing until then.
    /// </summary>
    private IHeroesActionInfo? actionInfo;
    /// <summary>
    /// This widget and the dialog below arrive through setters. While one is missing, the calls
    /// meant for it are silently dropped.
    /// </summary>
    private IInfoWidget? infoWidget;
    private IMessageDialog? messageDialog;

    public event Action<string>? OnKindredChanged;
    public event Action<string>? OnHeroInfoRequired;
    public event Action? OnViewDestroyed;

    public required KindredButton[] kindredButtons { get; init; }
    public required Label kindredLabel { get; init; }

    /// <summary>The panels that are shown where there is no hero, one for each place.</summary>
    public required InfoPanel[] infoPanels { get; init; }
    /// <summary>
    /// Shares its index with infoPanels: ShowSlot switches the two panels of one place against each
    /// other. Both arrays need at least three entries.
    /// </summary>
    public required HeroPanel[] heroPanels { get; init; }
    public required LentPicture[] lands { get; init; }

    public void SetInfoWidget(IInfoWidget widget) => infoWidget = widget;

    public void SetMessageDialog(IMessageDialog dialog) => messageDialog = dialog;

    public void ShowMessage(string messageId) => messageDialog?.ShowMessageId(messageId, null);

    public override void Open() => WhenFree(base.Open);

    /// <summary>
    /// May be called again for each kindred: it first brings every emblem back to its resting
    /// state, then marks the chosen one.
    /// </summary>
    public void FillWith(IHeroesActionInfo info)
    {
        actionInfo = info;
        for (int i = 0; i < kindredButtons.Length; i++)
        {
            kindredButtons[i].Fade();
            // Undoes the SetAsLastSibling of an earlier call. If the third emblem was moved to the
            // end, it returns to index 2 here, and the loop runs upwards so that the places before
            // it are already settled.
            kindredButtons[i].transform.parent!.siblingIndex = i;
            kindredButtons[i]
                .ShowNotification(info.HasUnwatchedHeroes(kindredButtons[i].kindredId), info.HasErrands(kindredButtons[i].kindredId));
        }
        // When no button has this id, the emblems all stay faded, but the title, lands and heroes
        // are still filled.
        if (Array.Find(kindredButtons, button => button.kindredId == info.kindredId) is { } chosen)
        {
            chosen.transform.parent!.SetAsLastSibling();
            chosen.Activate();
        }
        kindredLabel.text = info.kindredName;
        foreach (LentPicture land in lands)
            land.Show($"UI/HeroStages/{info.kindredId}");
        ShowSlot(0, info.firstHeroInfo);
        ShowSlot(1, info.secondHeroInfo);
        ShowSlot(2, info.thirdHeroInfo);
    }

    public void OnKindredButtonClicked(string kindredId) => OnKindredChanged?.Invoke(kindredId);

    public void OnKindredInfoButtonClicked()
    {
        if (actionInfo is not null)
            infoWidget?.ShowWithText(actionInfo.kindredName, actionInfo.kindredDescription);
    }

    protected override void Created()
    {
        base.Created();
        // The lambda reads the event when the click comes, so listeners who join after this point
        // are heard as well.
        foreach (HeroPanel panel in heroPanels)
            panel.OnInfoRequired += heroId => OnHeroInfoRequired?.Invoke(heroId);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }

    /// <summary>
    /// Exactly one of the two panels is left on. A null hero returns early, before anything is read
    /// from it.
    /// </summary>
    private void ShowSlot(int slot, IHeroInfo? hero)
    {
        if (hero is null)
        {
            infoPanels[slot].ShowWithComingSoon();
            heroPanels[slot].Hide();
            return;
        }
        infoPanels[slot].Hide();
        heroPanels[slot].ShowWith(hero.id, hero.nameId, hero.avatar, hero.infoWatched);
        // This only picks the badge's picture, the quiet one when the hero has no errand.
        heroPanels[slot].unwatchedInfoMarker?.sprite = world.Picture(KitMarks.BadgePicture(quiet: !hero.hasErrand));
    }
}

/// <summary>The emblem of a people. The chosen one glows.</summary>
public sealed class KindredButton : ComponentUnderProfiler
{
    private static readonly Vector4 fadeColor = new(.62f, .56f, .6f, 1);

    public required string connectedKindredId { get; init; }
    public required Image icon { get; init; }
    public required Image glow { get; init; }
    public required Image unwatchedIcon { get; init; }
    public string kindredId => connectedKindredId;

    public void Fade() => Show(fadeColor, size: .86f, glows: false);

    public void Activate() => Show(Vector4.One, size: 1.1f, glows: true);

    /// <summary>
    /// The first flag alone decides whether the badge is seen, and the second only chooses its
    /// picture. With false and true the badge stays hidden.
    /// </summary>
    public void ShowNotification(bool hasUnwatchedHeroes, bool hasErrands)
    {
        unwatchedIcon.sceneObject.active = hasUnwatchedHeroes;
        unwatchedIcon.sprite = world.Picture(KitMarks.BadgePicture(quiet: !hasErrands));
    }

    /// <summary>
    /// Scales the button but not the glow, which is its sibling in the template and is only
    /// switched on or off.
    /// </summary>
    private void Show(Vector4 colour, float size, bool glows)
    {
        icon.color = colour;
        transform.localScale = new(size);
        glow.sceneObject.active = glows;
    }
}

/// <summary>The panel shown where a place has no hero.</summary>
public sealed class InfoPanel : ComponentUnderProfiler
{
    public void ShowWithComingSoon() => sceneObject.active = true;

    public void Hide() => sceneObject.active = false;
}

/// <summary>The picture of a hero who hasn't come yet: one sees who it will be, and no more.</summary>
public sealed class ShadowHeroResource(IHeroResource hero) : IHeroResource
{
    private static readonly Vector4 shadow = new(.13f, .08f, .18f, 1);

    /// <summary>
    /// The wrapped hero connects first, so that the dark colour is set last and isn't overwritten
    /// by it. A portrait without a FigureImage is left as the hero made it.
    /// </summary>
    public void ConnectToPortrait(IHeroPortrait portrait)
    {
        hero.ConnectToPortrait(portrait);
        if (portrait.GetRenderingComponent<FigureImage>() is { } figure)
            figure.color = shadow;
    }

    public string? picturePath => hero.picturePath;

    public Vector4 GetHeroBackColor() => hero.GetHeroBackColor();
}
