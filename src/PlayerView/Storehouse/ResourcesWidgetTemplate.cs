/*
 * Builds the resources window in code and wires a ResourcesView to its parts. Build makes the
 * lists, the advice and the tabs first, because the view takes them when it is created; the view
 * then goes onto the window's top object, which is returned. Build adds no rows itself: AddStore
 * and AddProvince are passed as templates and run when the view's FillWith needs another row. Both
 * compose their row from AddIcon and AddAmount.
 */
namespace Viruzurive.PlayerView.Storehouse;

internal sealed class ResourcesWidgetTemplate : ViewTemplate<ResourcesView>
{
    private const float Width = 660,
        LineHeight = 52,
        IconWidth = 40;

    public override string path => "Metagame/UI/Widgets/ResourcesWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ResourcesWidget", parent, Width, mostHeight: 616);
        window.AddTitle("ui/ID_RESOURCES");
        window.column.margins = window.column.margins with { Top = 104 };
        // The tab lambdas capture this variable while it is still null and read it when they run,
        // so it must be assigned before a tab can be clicked.
        ResourcesView? view = null;
        CustomScrollRect stores = window.content.AddList(4, "Stores").Fitting(),
            provinces = window.content.AddList(4, "Provinces").Fitting();
        Label advice = window.content.AddText(TextStyles.Quiet, align: new(.5f), wraps: true, name: "Advice");
        Row tabs = window.content.AddRow(2, "Tabs").Free();
        tabs.rectangle.Pin(new(0, 1), new(50, -64), new(Width - 100, 42));
        tabs.alignment = new(0, 0);
        ToggleGroup group = new();
        tabs.transform.AddTab("ui/ID_RESOURCES_STORES", group, () => view!.OnStorageButtonClicked(), isOpen: true);
        tabs.transform.AddTab("ui/ID_RESOURCES_PROVINCES", group, () => view!.OnProvincesButtonClicked());
        Label nothing = provinces.content.AddText(TextStyles.Body, "ui/ID_RESOURCES_NO_PROVINCES", new(.5f), wraps: true);
        // The stores page is the one that starts open, so this has to agree with the tab that is
        // created with isOpen set.
        provinces.sceneObject.active = false;
        view = window.top.Add(
            new ResourcesView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                storageTab = stores.sceneObject,
                provincesTab = provinces.sceneObject,
                globalStorageContainer = stores.content,
                provincesStorageContainer = provinces.content,
                globalItemTemplate = AddStore,
                provinceItemTemplate = AddProvince,
                noProvincesLabel = nothing,
                advice = advice,
                tabs = tabs.sceneObject,
            }
        );
        // view.Close is bound to the instance right here, unlike the calls in the tab lambdas, so
        // this line must follow the assignment of view.
        window.AddClose(view.Close);
        return window.top;
    }

    private static GlobalStorageCurrencyItem AddStore(Transform list) =>
        Assembly
            .Run(() =>
            {
                Row row = list.AddListRow(LineHeight, "Store");
                ResourcesIcon icon = AddIcon(row);
                (StoredAmount stored, Label speed) = AddAmount(row, icon);
                // The row holds both this label and the speed label;
                // GlobalStorageCurrencyItem.FillWith picks the one that shows.
                Label none = row.transform.AddText(TextStyles.Quiet, "ui/ID_RESOURCES_NO_INCOME", new(1, .5f)).Taking(width: 150);
                row.sceneObject.Add(
                    new GlobalStorageCurrencyItem
                    {
                        stored = stored,
                        noIncomeLabel = none,
                        incomeSpeedLabel = speed,
                    }
                );
                return row.sceneObject;
            })
            .Get<GlobalStorageCurrencyItem>();

    private static ProvincesStorageCurrencyItem AddProvince(Transform list) =>
        Assembly
            .Run(() =>
            {
                Row row = list.AddListRow(LineHeight, "Province");
                Label name = row.transform.AddText(TextStyles.RowTitle).Taking(width: 164);
                // AddIcon runs as an argument of AddAmount, so the row gets its name first, then
                // the icon, then the amount.
                row.sceneObject.Add(
                    new ProvincesStorageCurrencyItem
                    {
                        stored = AddAmount(row, AddIcon(row)).Stored,
                        provinceName = name.Get<LocalizedText>(),
                    }
                );
                return row.sceneObject;
            })
            .Get<ProvincesStorageCurrencyItem>();

    private static ResourcesIcon AddIcon(Row row)
    {
        RectTransform place = row.transform.AddPlace("Icon", IconWidth, IconWidth);
        place.sceneObject.Add(new LayoutItem { width = IconWidth, height = IconWidth });
        // The picture of 34 is centred in a place of 40, which leaves 3 on each side. The touch
        // area is put on the place, not on the picture.
        RectTransform picture = place.AddPlace("Picture").Pin(new(.5f), Vector2.Zero, new(34));
        place.sceneObject.Add<TouchArea>();
        return place.sceneObject.Add(
            new ResourcesIcon
            {
                icon = picture.sceneObject.Add<Image>(),
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
            }
        );
    }

    /// <summary>
    /// The income label is returned beside the component because store rows also switch it on and
    /// off; province rows take only the component.
    /// </summary>
    private static (StoredAmount Stored, Label Speed) AddAmount(Row row, ResourcesIcon icon)
    {
        RectTransform place = row.transform.AddPlace("Amount");
        place.sceneObject.Add(new LayoutItem { share = 1, height = 34 });
        // The bar spans the width of its place and is anchored at half height; the offsets of -11
        // and 11 make it 22 high within the 34.
        Bar bar = place.AddBar("accept");
        (bar.sceneObject.rectangle.anchorMin, bar.sceneObject.rectangle.anchorMax) = (new(0, .5f), new(1, .5f));
        (bar.sceneObject.rectangle.offsetMin, bar.sceneObject.rectangle.offsetMax) = (new(0, -11), new(0, 11));
        Row numbers = bar.transform.AddRow(4, "Numbers");
        numbers.sceneObject.rectangle.Stretch();
        Label amount = AddNumber(numbers, "", 1),
            slash = AddNumber(numbers, "/", .5f),
            limit = AddNumber(numbers, "", 0);
        // Equal shares on both sides keep the slash in the middle even when the numbers differ in
        // length, as in 5 / 1000.
        amount.Taking(share: 1);
        limit.Taking(share: 1);
        Label speed = row.transform.AddText(TextStyles.Quiet, align: new(1, .5f)).Taking(width: 150);
        StoredAmount stored = row.sceneObject.Add(
            new StoredAmount
            {
                currencyIcon = icon,
                amount = amount,
                limit = limit,
                amountSlash = slash,
                incomeTimeLabel = speed.Get<LocalizedText>(),
                bar = bar,
                fullStorageColor = Vector4.One, // the bar itself says it
                notFullStorageColor = Vector4.One,
            }
        );
        return (stored, speed);
    }

    private static Label AddNumber(Row numbers, string text, float align)
    {
        Label label = numbers.transform.AddText(TextStyles.OnBar with { Size = 15 }, align: new(align, .5f));
        // The text is set directly, since a slash is no text key like those that AddText gets
        // elsewhere. The two numbers start empty and are written by StoredAmount.FillWith.
        label.text = text;
        return label;
    }
}
