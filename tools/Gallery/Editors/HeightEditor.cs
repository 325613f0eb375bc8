/*
 * Holds the state of the height editor and shows it in two scenes, one for each side of the model.
 * Clicks, sliders and drags change that state first and then call UpdateAll, which passes all of
 * it to both scenes and to the buttons. ChooseModel replaces the model in both scenes and resets
 * the state to that model's values. Only the height is written back by Save; sizes and titan
 * settings are for viewing.
 */
using System.Globalization;
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Units;
using Viruzurive.Game.Tools;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// Shows a model from both sides, with a line at the height at which marks, texts and bullets meet it. The developer drags the line, and
/// sees how the model looks larger, smaller, or as a titan on its cells.
/// </summary>
public sealed class HeightEditor : Component
{
    /// <summary>
    /// Least and Most bound both sliders, and also the dragged height as factors of usualHeight.
    /// </summary>
    private const float Least = .3f,
        Most = 3,
        HalfOfHeight = 560,
        ListWidth = 260,
        RowHeight = 32,
        Gap = 4;

    private static readonly TitanPlacement[] placements = Enum.GetValues<TitanPlacement>();

    private readonly List<Button> placementButtons = [];
    private readonly ContextNameHelper nameHelper = new();
    private ChoiceList models = null!;
    private Column controls = null!;
    private Slider localSlider = null!;
    private Slider titanSlider = null!;
    private Button titanButton = null!;
    private Button saving = null!;
    /// <summary>
    /// The active model's height at a mark height of 1. The label and the saved value are
    /// physicalHeight divided by this.
    /// </summary>
    private float usualHeight;

    public required EditorField field { get; init; }

    public HeightEditorScene front { get; private set; } = null!;
    public HeightEditorScene back { get; private set; } = null!;
    public string activeModel { get; private set; } = "";
    public bool isTitan { get; private set; }
    public float titanHeightMod { get; private set; } = 1;
    public float localHeightMod { get; private set; } = 1;
    public TitanPlacement titanPlacement { get; private set; }

    /// <summary>The height at which the model is met, in heights of a unit.</summary>
    public float physicalHeight { get; private set; }

    public void ChooseModel(string model)
    {
        activeModel = model;
        models.Mark(model);
        front.SetupData(model, isFront: true);
        back.SetupData(model, isFront: false);
        physicalHeight = front.unitAnimator.physicalHeight;
        // The model's height already includes its saved factor, so dividing by that gives the
        // height at factor 1: a height of 2.5 with a factor of 1.25 gives 2.
        usualHeight = physicalHeight / new FighterBook(field.content).Read(model).MarkHeight;
        // The first hero with this character decides. Without one, the model is no titan and gets
        // the default placement.
        HeroPropertiesSrc? hero = GameService.HeroManager.heroes.Find(hero => hero.character == model);
        (isTitan, titanPlacement) = (hero is { titan: true }, hero?.titanPlacement ?? default);
        (localSlider.value, titanSlider.value) = (1, isTitan ? UnitView.TitanHeight : 1);
        // Shows the new model whether or not setting the sliders above has already caused an
        // update.
        UpdateAll();
    }

    public void Save()
    {
        // Rounds to the two decimals that the button shows: 2.5 / 2 is saved as 1.25. A result of
        // exactly 1 removes the value from the file, since that is the default.
        ContentWriter.SaveMarkHeight(activeModel, MathF.Round(physicalHeight / usualHeight, 2), field.content);
        // Stays until the next UpdateAll writes the factor there again.
        saving.Words().text = "Saved";
    }

    protected override void Created()
    {
        // Must come first: the scenes take their cells and pictures from GameService, which runs
        // only after Begin.
        field.Begin();
        field.camera.orthographicSize = HalfOfHeight;
        front = AddScene("Front", new(-430, -200));
        back = AddScene("Back", new(180, -200));
        string[] names = [.. new FighterBook(field.content).Names];
        nameHelper.DoWork(names);
        RectTransform list = transform.AddPlace("Models");
        (list.anchorMin, list.anchorMax) = (Vector2.Zero, new(0, 1));
        (list.offsetMin, list.offsetMax) = (new(8, 8), new(8 + ListWidth, -8));
        models = new(list, nameHelper.names.Select(path => (ModelOf(path), path)), ChooseModel);
        AddControls();

        // Leads from a path of the name helper back to the model's name: "Knight/Red" finds
        // "knight_red". First throws if no name fits.
        string ModelOf(string path) => names.First(name => name.Equals(path.Replace('/', '_'), StringComparison.OrdinalIgnoreCase));
    }

    protected override void Destroyed() => field.End();

    private HeightEditorScene AddScene(string name, Vector2 place)
    {
        SceneObject scene = new(name);
        scene.transform.localPosition = new(place, 0);
        return scene.Add(new HeightEditorScene { camera = field.camera, heightChanged = SetHeight });
    }

    private void AddControls()
    {
        controls = transform.AddColumn(Gap, "Controls");
        controls.growsHigh = true;
        controls.rectangle.Pin(Vector2.One, new(-8), new(200, RowHeight));
        localSlider = AddSlider("Size", value => localHeightMod = value);
        titanSlider = AddSlider("Titan's size", value => titanHeightMod = value);
        titanButton = Add("Titan", () => isTitan = !isTitan);
        // The buttons are added in the order of placements, because UpdateAll pairs the two lists
        // by index.
        foreach (TitanPlacement placement in placements)
            placementButtons.Add(Add(placement.ToString(), () => titanPlacement = placement));
        // Not made with Add, whose call of UpdateAll after the click would overwrite the word
        // "Saved" at once. The label is empty until the first UpdateAll.
        saving = controls.transform.AddTool("", Save, "Save").Taking(height: RowHeight);

        Button Add(string words, Action clicked) =>
            controls
                .transform.AddTool(words, () =>
                {
                    clicked();
                    UpdateAll();
                })
                .Taking(height: RowHeight);
    }

    private Slider AddSlider(string words, Action<float> changed)
    {
        Label label = controls.transform.AddText(TextStyles.OnPicture);
        Slider slider = controls.transform.AddSlider(name: words).Taking(height: RowHeight);
        (slider.minValue, slider.maxValue) = (Least, Most);
        slider.changed = value =>
        {
            changed(value);
            label.text = string.Create(CultureInfo.InvariantCulture, $"{words} {value:0.00}");
            // While the controls are being built there is no model, and UpdateAll would fail on
            // the scenes, which throw without one.
            if (activeModel.Length > 0)
                UpdateAll();
        };
        slider.value = 1;
        return slider;
    }

    /// <summary>
    /// Either scene calls this when its line is dragged. Both are then updated, so the two lines
    /// move together.
    /// </summary>
    private void SetHeight(float height)
    {
        // With a usualHeight of 2 the line stays between 0.6 and 6, so the factor to be saved
        // stays between 0.3 and 3.
        physicalHeight = Math.Clamp(height, usualHeight * Least, usualHeight * Most);
        UpdateAll();
    }

    private void UpdateAll()
    {
        foreach (HeightEditorScene scene in (HeightEditorScene[])[front, back])
            scene.UpdateAll(localHeightMod, physicalHeight, titanHeightMod, isTitan, titanPlacement);
        titanButton.ShowChosen(isTitan);
        for (int i = 0; i < placements.Length; i++)
            placementButtons[i].ShowChosen(placements[i] == titanPlacement);
        saving.Words().text = string.Create(CultureInfo.InvariantCulture, $"Save height {physicalHeight / usualHeight:0.00}");
    }
}
