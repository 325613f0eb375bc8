using System.Globalization;
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Heroes.Cards;

public interface IHeroShortInfoView
{
    event Action? OnMoreInfoRequired;
    event Action? OnViewClosed;
    void FillWith(IHeroShortInfo info, bool showMoreButton);
    void ShowHealth(int points);
    void Align(Alignment screenSide);
    void Open(bool inSingleMode);
    void Close();
}

public interface IHeroShortInfoViewLoader
{
    void LoadView(Action<IHeroShortInfoView?> loadedCallback);
}

public sealed class HeroShortInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<IHeroShortInfoView>(location, servicesProvider, gameDataSection),
        IHeroShortInfoViewLoader;

/// <summary>The short card, which pops up beside a hero.</summary>
public sealed class HeroShortInfoView : Widget, IHeroShortInfoView
{
    private const float EdgeDistance = 15;

    /// <summary>How far a card beside a hero hangs below the middle: there it leaves the window's title and its cross in sight.</summary>
    private const float Drop = 52;

    private bool isShaded;

    public event Action? OnMoreInfoRequired;
    public event Action? OnViewClosed;

    /// <summary>The card itself, which is placed within the screen.</summary>
    public required RectTransform place { get; init; }
    public required LocalizedText heroName { get; init; }
    public required Image ring { get; init; }
    public required MiniAvatarViewBase avatar { get; init; }
    public required LocalizedText level { get; init; }
    public required Label healthPoints { get; init; }
    public required Label movePoints { get; init; }
    public required Label dodge { get; init; }
    public required Label company { get; init; }
    public required Label waterPoints { get; init; }
    public required Label firePoints { get; init; }
    public required Label airPoints { get; init; }
    public required Label earthPoints { get; init; }
    public required CommandShortInfoPanel command1 { get; init; }
    public required CommandShortInfoPanel command2 { get; init; }
    public required CommandShortInfoPanel command3 { get; init; }
    public required Button moreButton { get; init; }
    public required Button closeButton { get; init; }

    public override bool fadeBack => isShaded;

    public void FillWith(IHeroShortInfo info, bool showMoreButton)
    {
        heroName.key = info.nameId;
        ring.sprite = world.Picture(info.isEnemy ? "portrait/theirs" : "portrait/ours");
        info.miniAvatar.ConnectToPortrait(avatar);
        level.SetParameter("LEVEL", Write(info.level));
        ShowHealth(info.health);
        movePoints.text = Write(info.speed);
        dodge.sceneObject.active = info.dodgeChance > 0;
        dodge.text = string.Format(CultureInfo.InvariantCulture, Localization.Loc("ui/unit_dodges"), info.dodgeChance);
        company.sceneObject.active = info.company.Length > 0;
        company.text = info.company;
        waterPoints.text = Write(info.waterPoints);
        firePoints.text = Write(info.firePoints);
        airPoints.text = Write(info.airPoints);
        earthPoints.text = Write(info.earthPoints);
        Fill(command1, info.firstCommand);
        Fill(command2, info.secondCommand);
        Fill(command3, info.thirdCommand);
        moreButton.sceneObject.active = showMoreButton;
    }

    public void ShowHealth(int points) => healthPoints.text = Write(points);

    public void Align(Alignment screenSide)
    {
        (float x, float distance) = screenSide switch
        {
            Alignment.Left => (0, EdgeDistance),
            Alignment.Right => (1, -EdgeDistance),
            _ => (.5f, 0f),
        };
        place.anchorMin = place.anchorMax = place.pivot = new(x, .5f);
        isShaded = screenSide is not (Alignment.Left or Alignment.Right);
        Find<WindowTitle>()!.isAlone = isShaded;
        // Beside a hero, the card is open only while he is held, so the player can't press any buttons.
        closeButton.sceneObject.active = isShaded;
        moreButton.sceneObject.active &= isShaded;
        world.canvases.LayOut();
        float room = (sceneObject.rectangle.rect.Height - place.rect.Height) / 2 - EdgeDistance;
        place.anchoredPosition = new(distance, isShaded ? 0 : -Math.Clamp(room, 0, Drop));
    }

    public void Open(bool inSingleMode)
    {
        showInSingleMode = inSingleMode;
        WhenFree(base.Open);
    }

    /// <summary>
    /// Closes the card. This also cancels a card that still waits to open, since the player has let go of the hero. A card beside a hero is
    /// gone at once: the player is on his way to something that may lie beneath it.
    /// </summary>
    public override void Close()
    {
        WhenFree(null);
        if (isShaded)
            base.Close();
        else
            CloseInstantly();
    }

    /// <summary>A card beside a hero has nothing to press, so clicks reach what it covers.</summary>
    public override void Unhide()
    {
        base.Unhide();
        canvasGroup?.blocksPointer = isShaded;
    }

    public void OnMoreButtonClicked() => OnMoreInfoRequired?.Invoke();

    protected override void OnBecameInactive()
    {
        if (!isAwaited)
            OnViewClosed?.Invoke();
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static void Fill(CommandShortInfoPanel panel, ICommandShortInfo? info)
    {
        panel.sceneObject.active = info is not null;
        if (info is not null)
            panel.FillWith(info);
    }
}

/// <summary>One spell on the short card.</summary>
public sealed class CommandShortInfoPanel : ComponentUnderProfiler
{
    public required ImageCommandIcon icon { get; init; }
    public required Label description { get; init; }

    public void FillWith(ICommandShortInfo info)
    {
        info.iconResource.ConnectToIcon(icon);
        description.text = $"<b><color={CommandPanel.Highlight}>{info.name}:</color></b> {CommandPanel.OnPaper(info.description)}";
    }
}
