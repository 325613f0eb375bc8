/*
 * Checks how the repository of house portraits shares a picture, hands it to a card and frees it.
 * Cart plays the asset loader and keeps its picture back until a test calls Arrive, so the test
 * decides whether the picture or the release comes first. Card plays the widget and tells its
 * loading sign, alpha and sprite as one tuple.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Build;

namespace Viruzurive.Tests.Metagame.City;

public sealed class BuildingPortraitsTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly Stage stage = new(960, 720);
    private readonly PictureShelf shelf;
    private readonly Cart cart = new();
    private readonly Card card = new();
    private readonly CityPortraitsResourcesRepository portraits;

    public BuildingPortraitsTests()
    {
        shelf = new(stage.world, stage.machine.batch.textures, new(folder.path));
        // A real sprite, loaded beforehand, is what Cart later hands over for whatever path is
        // asked.
        cart.asset = shelf.Load("Metagame/Sprites/BuildingsAvatars/Heal_1");
        portraits = new("Houses", cart);
    }

    public void Dispose()
    {
        shelf.Release(); // it holds the picture's file
        stage.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_picture_is_loaded_once_and_seen_as_soon_as_it_arrives()
    {
        ICityBuildingPortraitResource inn = portraits.GetPortraitFor("Inn", 1);
        inn.ConnectToPortrait(card);
        // Another level of the same house gets the same resource while it is held.
        Assert.Same(inn, portraits.GetPortraitFor("Inn", 2));
        // Cart appends each path it is asked for, so a second load would read Houses/InnHouses/Inn
        // here.
        Assert.Equal("Houses/Inn", cart.resourcePath);
        Assert.Equal((true, 0, null), card.Seen);
        cart.Arrive();
        Assert.NotNull(cart.asset);
        Assert.Equal((false, 1, cart.asset), card.Seen);
        portraits.ReleasePortraits();
        // One release for the one load, and the card no longer shows a sprite that has been freed.
        Assert.Equal((1, null), (cart.Released, card.Seen.Picture));
        Assert.NotSame(inn, portraits.GetPortraitFor("Inn", 1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_picture_that_comes_too_late_is_freed_unless_somebody_wants_it_again(bool isWanted)
    {
        ICityBuildingPortraitResource inn = portraits.GetPortraitFor("Inn", 1);
        // The picture is still on its way, so there is nothing to free yet. What happens to it is
        // decided when it arrives.
        portraits.ReleasePortraits();
        if (isWanted)
            portraits.GetPortraitFor("Inn", 1).ConnectToPortrait(card);
        cart.Arrive();
        // Unwanted, it is freed once and the card stays empty. Wanted again, it isn't freed and
        // goes to the card.
        Assert.Equal((isWanted ? 0 : 1, isWanted ? cart.asset : null), (cart.Released, card.Seen.Picture));
        Assert.Equal(isWanted, inn == portraits.GetPortraitFor("Inn", 1));
    }

    private sealed class Card : ICityBuildingPortrait
    {
        private readonly Image image = new SceneObject("picture").Add<Image>();
        private readonly SceneObject loading = new("loading");

        public (bool IsLoading, float Alpha, Sprite? Picture) Seen => (loading.active, image.alpha, image.sprite);

        public Image GetRenderingComponent() => image;

        public SceneObject GetLoadingComponent() => loading;
    }

    /// <summary>Brings one picture when the test says so. Its path is all that was asked for.</summary>
    private sealed class Cart : IAssetsProvider, IAsyncOperation, IAsset<Sprite>
    {
        /// <summary>
        /// Null until the first LoadAsset, so Arrive may only be called after a picture has been
        /// asked for.
        /// </summary>
        private Action<IAsset<Sprite>>? waiting;

        public int Released { get; private set; }
        public Sprite? asset { get; set; }
        public string resourcePath { get; private set; } = "";
        public bool done => waiting is null;
        public float progress => 0;

        public void Arrive() => waiting!(this);

        /// <summary>
        /// The cast through object holds only when T is Sprite; another type throws here.
        /// </summary>
        public IAsyncOperation LoadAsset<T>(string path, Action<IAsset<T>> loadedCallback)
            where T : class
        {
            (resourcePath, waiting) = (resourcePath + path, (Action<IAsset<Sprite>>)(object)loadedCallback);
            return this;
        }

        public IAsset<T>[]? LoadAllAssets<T>(string path)
            where T : class => null;

        public void Release() => Released++;
    }
}
