/*
 * Builds the window of the hero list in code: a title, a scrolling list of cards and the
 * HeroesListView that runs them. Build makes no cards itself. It hands AddPanel to the view, which
 * calls it for each hero it is given, with the list's content as the parent.
 */
namespace Viruzurive.PlayerView.Heroes.List;

internal sealed class HeroesListTemplate : ViewTemplate<HeroesListView>
{
    private const float Card = 132,
        CardHeight = 164,
        Gap = 10,
        Portrait = 104,
        Width = 840,
        Height = 650;

    public override string path => "Metagame/UI/Widgets/HeroesListWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroesListWidget", parent, Width, mostHeight: Height);
        Label title = window.AddTitle();
        CustomScrollRect list = window.content.AddCardList(new(Card, CardHeight), Gap, isCentred: true).Fitting();
        HeroesListView view = window.top.Add(
            new HeroesListView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                heroListPanelTemplate = AddPanel,
                heroPanelsParent = list.content,
                headerLabel = title.Get<LocalizedText>(),
            }
        );
        // The button needs the view's own Close, and the view needs the title and the list, hence
        // this order.
        window.AddClose(view.Close);
        return window.top;
    }

    private static HeroListPanel AddPanel(Transform parent)
    {
        Button card = parent.AddCard(name: "Hero");
        Column column = card.sceneObject.Get<Column>();
        column.margins = new(6, 14);
        column.gap = 2;
        column.growsHigh = false;
        column.alignment = new(.5f);
        column.fillsAcross = false;
        RectTransform place = card.transform.AddPlace("Portrait", Portrait, Portrait);
        place.AddPicture("portrait/ours/big", name: "Frame").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
        Image avatar = place.AddPlace("Avatar", Portrait, Portrait).sceneObject.Add(new Image { keepsSize = true });
        avatar.rectangle.Stretch();
        Image curtain = place.AddPicture("portrait/ground", Portrait, Portrait, "Health");
        // Pinned to the top edge. HeroListPanel.SetHealthValue scales its height, so missing
        // health is covered from the top down.
        curtain.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Portrait));
        curtain.alpha = .6f;
        // A sibling of the curtain and not its child, or the curtain's scale would squash the
        // digits too.
        Label time = place.AddText(TextStyles.OnPicture, align: new(.5f));
        time.rectangle.Stretch();
        Label name = card.transform.AddText(TextStyles.RowTitle, align: new(.5f));
        // The panel sits on the card's own object, so naming, showing or hiding that object does
        // it for the whole card.
        HeroListPanel panel = card.sceneObject.Add(
            new HeroListPanel
            {
                heroAvatar = avatar,
                heroName = name.Get<LocalizedText>(),
                health = curtain,
                healthRestoreTime = time.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
            }
        );
        card.clicked = panel.Click;
        return panel;
    }
}
