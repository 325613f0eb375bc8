/*
 * Lets the player pick one of the fallen heroes and press the button that revives him. The view
 * decides nothing itself: clicks leave as events, and the controller answers with SetHeroSelected.
 * Each avatar's scene object carries its hero's id as its name, which FillWithHeroes writes and
 * both the click handlers and SetHeroSelected read. The heroes must therefore be filled in before
 * one is selected. The template builds the window, its avatars and its buttons.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Revival;

public interface IChooseHeroToReviveView
{
    event Action<string>? OnHeroClicked;
    event Action? OnReviveButtonClicked;
    void Open();
    void Close();
    void FillWithHeroes(IReadOnlyList<IHeroToReviveInfo> heroes);
    void SetHeroSelected(string heroId);
    void SetPrice(IRevivePriceInfo info);
}

public sealed class ChooseHeroToReviveView : Widget, IChooseHeroToReviveView
{
    public event Action<string>? OnHeroClicked;
    public event Action? OnReviveButtonClicked;

    public required UserHeroAvatarWithHighlight[] heroesAvatars { get; init; }

    /// <summary>The text of the button for reviving, with the price in it.</summary>
    public required LocalizedText reviveButtonParams { get; init; }
    public required SceneObject freeLabel { get; init; }
    public required LocalizedText about { get; init; }

    public void FillWithHeroes(IReadOnlyList<IHeroToReviveInfo> heroes)
    {
        // Runs over the avatars, not the heroes. With 2 heroes and 3 avatars the third is hidden
        // and skipped, so it keeps its old name and picture unseen.
        for (int i = 0; i < heroesAvatars.Length; i++)
        {
            heroesAvatars[i].sceneObject.active = i < heroes.Count;
            if (i >= heroes.Count)
                continue;
            heroesAvatars[i].sceneObject.name = heroes[i].heroId;
            heroes[i].icon.ConnectToPortrait(heroesAvatars[i]);
        }
    }

    public void SetHeroSelected(string heroId)
    {
        // Every avatar is set, which also clears the earlier selection without having to remember
        // it.
        foreach (UserHeroAvatarWithHighlight avatar in heroesAvatars)
            avatar.SetSelected(avatar.sceneObject.name == heroId);
    }

    public void SetPrice(IRevivePriceInfo info)
    {
        // One button carries both texts. A price of 50 shows the price and hides the free label; a
        // price of 0 does the opposite and also changes the explanation above.
        reviveButtonParams.sceneObject.active = info.price > 0;
        freeLabel.active = info.price == 0;
        about.key = info.price == 0 ? "ui/ID_REVIVE_ABOUT_FREE" : "ui/ID_REVIVE_ABOUT";
        // The price text is left alone while it is hidden.
        if (info.price > 0)
            reviveButtonParams.Get<Label>().ShowPrice(info.currency, info.price, info.iconIndex);
    }

    public void ReviveClicked() => OnReviveButtonClicked?.Invoke();

    protected override void Created()
    {
        base.Created();
        foreach (UserHeroAvatarWithHighlight avatar in heroesAvatars)
        {
            avatar.disabledDoubleClick = true;
            // The name is read when the click comes, not when the handler is added, because
            // FillWithHeroes gives the avatars their ids later and may change them at each
            // opening.
            avatar.OnClicked += clicked => OnHeroClicked?.Invoke(clicked.sceneObject.name);
        }
    }
}

internal sealed class ChooseHeroToReviveTemplate : ViewTemplate<ChooseHeroToReviveView>
{
    /// <summary>
    /// The number of avatars, and so the most heroes that the window can show at once.
    /// </summary>
    private const int Heroes = 3;
    /// <summary>
    /// Width and height of a hero's place. The row is 8 higher, that is 112.
    /// </summary>
    private const float Head = 104;

    public override string path => "Metagame/UI/Dialogs/ChooseHeroToRevive";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ChooseHeroToRevive", parent, width: 500);
        window.AddTitle("ui/ID_REVIVE_TITLE");
        Label about = window.content.AddText(TextStyles.Body, "ui/ID_REVIVE_ABOUT", new(.5f), wraps: true);
        Row heroes = window.content.AddRow(22, "Heroes");
        heroes.rectangle.sizeDelta = new(100, Head + 8);
        heroes.alignment = new(.5f);
        UserHeroAvatarWithHighlight[] avatars = [.. Enumerable.Range(0, Heroes).Select(_ => AddHero(heroes.transform))];
        Button revive = window.AddButtons().transform.AddButton(ButtonKind.Price, "ui/ID_REVIVE_FOR");
        // Both texts are put on the same button, and SetPrice chooses which of them is seen.
        Label price = revive.Label(),
            free = revive.transform.AddText(TextStyles.PriceButton, "ui/ID_REVIVE_FREE", new(.5f), name: "Free");
        // Made after its parts, since the required members take the finished avatars and texts. It
        // starts hidden until the controller calls Open.
        ChooseHeroToReviveView view = window.top.Add(
            new ChooseHeroToReviveView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                heroesAvatars = avatars,
                reviveButtonParams = price.Get<LocalizedText>(),
                freeLabel = free.sceneObject,
                about = about.Get<LocalizedText>(),
            }
        );
        revive.clicked = view.ReviveClicked;
        // Closing this way raises none of the view's events, so the controller pays for nothing
        // and its caller isn't called.
        window.AddClose(view.Close);
        return window.top;
    }

    private static UserHeroAvatarWithHighlight AddHero(Transform row)
    {
        RectTransform place = row.AddPlace("Hero", Head, Head);
        place.sceneObject.Add<TouchArea>();
        Image frame = place.AddPicture("portrait/ours/big", name: "Frame"),
            face = place.AddPlace("Face").sceneObject.Add(new Image { keepsSize = true }),
            tick = place.AddIcon("tick", "/large", "Chosen");
        frame.rectangle.Pin(new(.5f), Vector2.Zero, frame.rectangle.sizeDelta);
        face.rectangle.Pin(new(.5f), Vector2.Zero, new(Head));
        tick.rectangle.Pin(new(1, 0), new(6, -6), tick.rectangle.sizeDelta);
        // The tick serves as the highlight that marks the selected hero.
        return place.sceneObject.Add(new UserHeroAvatarWithHighlight { heroAvatar = face, highlight = tick.sceneObject });
    }
}
