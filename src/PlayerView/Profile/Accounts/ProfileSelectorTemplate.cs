/*
 * Builds the profile selection window in code: a title, a row with the local card and then the
 * server's, and a close button. AddProfile makes each card and connects its button to the item
 * that represents it. Build hands both items to the view, which it adds to the window's top
 * object, and returns that object.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

internal sealed class ProfileSelectorTemplate : ViewTemplate<ProfilesSelectorView>
{
    /// <summary>
    /// The same path stands in SocialComponentsLocator, so a change here has to be made there too.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/ProfileSelectorView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ProfileSelectorView", parent, 720);
        window.AddTitle("remote_saves/ID_SELECTOR_TITLE");
        Row cards = window.content.AddRow(20, "Profiles");
        ProfileInfoItem local = AddProfile(cards.transform, "remote_saves/ID_SELECTOR_LOCAL");
        ProfileInfoItem server = AddProfile(cards.transform, "remote_saves/ID_SELECTOR_REMOTE");
        // Starts with an empty action, because the view that handles the click doesn't exist yet
        // and itself needs this button, to hide it when cancelling isn't allowed.
        Button close = window.AddClose(() => { });
        ProfilesSelectorView view = window.top.Add(
            new ProfilesSelectorView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                localInfo = local,
                serverInfo = server,
                closeButton = close.sceneObject,
            }
        );
        // Close, not CloseView, so that the button counts as cancelling the choice.
        close.clicked = view.Close;
        return window.top;
    }

    private static ProfileInfoItem AddProfile(Transform cards, string titleKey)
    {
        Image panel = cards.AddSurface("window/panel", titleKey).Taking(width: 0, share: 1);
        panel.sceneObject.Add(
            new Column
            {
                margins = new(20, 18),
                gap = 10,
                growsHigh = true,
            }
        );
        Transform card = panel.transform;
        card.AddText(TextStyles.Quiet, titleKey, new(.5f));
        Label cityName = card.AddText(TextStyles.Heading, align: new(.5f));
        // Made from a translation key, unlike the name and the amount, since the item takes its
        // LocalizedText below to put the level into the text.
        Label level = card.AddText(TextStyles.Label, "remote_saves/ID_SELECTOR_LEVEL", new(.5f));
        Row gold = card.AddRow(6);
        gold.transform.AddIcon("gold");
        Label amount = gold.transform.AddText(TextStyles.Label);
        Button select = card.AddRow().transform.AddButton(ButtonKind.Second, "remote_saves/ID_SELECTOR_KEEP");
        ProfileInfoItem item = panel.sceneObject.Add(
            new ProfileInfoItem
            {
                cityNameLabel = cityName,
                cityLevelLabel = level.Get<LocalizedText>(),
                goldAmountLabel = amount,
            }
        );
        // Connected last, because the item can't be made before its labels.
        select.clicked = item.SelectButtonClicked;
        return item;
    }
}
