/*
 * Follows assets from the request to the release, through AssetsProvider and the loaders behind
 * it. A World holds the content folder and the resource sources, and its steps bring the answers
 * of what is loaded. Some tests read a real Prices.json, others use Pictures, which counts what is
 * unloaded, or SignpostTemplate, which builds a view in code.
 */
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Resources;
using Viruzurive.Tests.Engine;

namespace Viruzurive.Tests.Core.Assets;

public sealed class AssetsTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly World world = new();

    public AssetsTests()
    {
        world.resources.content = new(folder.path);
        // The templates are gathered from this assembly, which is how SignpostTemplate is found
        // although no test names it.
        world.resources.Add(new ViewTemplates(typeof(AssetsTests).Assembly));
        File.WriteAllText(folder["Prices.json"], """{"gold":5}""");
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Requests_for_the_same_asset_share_it_until_the_first_release()
    {
        AssetsProvider provider = new(new ResourcesAssetsLoader(true));
        List<IAsset<Prices>> loaded = [];

        IAsyncOperation first = provider.LoadAsset<Prices>("Prices", loaded.Add);
        Assert.Same(first, provider.LoadAsset<Prices>("Prices", loaded.Add));
        // Requests are shared by path and type together: the same path asked for as a string is an
        // operation of its own and yields the raw text.
        Assert.NotSame(first, provider.LoadAsset<string>("Prices", text => Assert.StartsWith("{", text.asset)));
        // Nothing is answered within the call; the first step then answers both waiting callbacks.
        Assert.Empty(loaded);
        world.Step(.02f);

        Assert.Equal((true, 1f, 2), (first.done, first.progress, loaded.Count));
        Assert.Same(loaded[0], loaded[1]);
        Assert.Equal(5, loaded[0].asset!.gold);
        // Both callbacks were given the same object, so one release empties it for the other as
        // well, and the next request starts a new operation.
        loaded[0].Release();
        Assert.Null(loaded[1].asset);
        Assert.NotSame(first, provider.LoadAsset<Prices>("Prices", loaded.Add));
    }

    [Fact]
    public void What_is_missing_is_none_and_what_is_broken_is_logged_too()
    {
        // Prices has no field "silver", so the strict reading refuses the file.
        File.WriteAllText(folder["Broken.json"], """{"gold":5,"silver":1}""");
        AssetsProvider provider = new(new ResourcesAssetsLoader(false));
        List<Prices?> loaded = [];

        provider.LoadAsset<Prices>("Nowhere", asset => loaded.Add(asset.asset));
        provider.LoadAsset<Prices>("Broken", asset => loaded.Add(asset.asset));
        world.Step(.02f);

        Assert.Equal([null, null], loaded);
        // Both requests answer null, but only the broken file leaves a line in the log; a missing
        // one is silent.
        Assert.Contains("silver", Assert.Single(LoggedErrors.Take()));
        Assert.Null(provider.LoadAllAssets<Prices>("Nowhere"));
    }

    [Fact]
    public void Releases_lead_to_one_clean_up_and_those_during_it_to_one_more()
    {
        Pictures pictures = new();
        world.resources.Add(pictures);
        ResourcesAssetsLoader loader = new(true);
        IAsset<Picture>[] all = loader.LoadAllAssetsAt<Picture>("sheet")!;

        all[0].Release();
        all[1].Release();
        world.Step(.02f); // asks for the clean-up
        // The clean-up is already under way, so this release can't be covered by it and needs a
        // second one. The five frames that follow leave time for both.
        all[2].Release();
        for (int frame = 0; frame < 5; frame++)
            world.Step(.02f);

        Assert.Equal((3, 2), (pictures.Unloaded, pictures.CleanUps));
    }

    [Fact]
    public void A_cached_asset_goes_with_the_last_who_holds_it()
    {
        SimpleAssetsCache cache = new();
        AssetsProvider provider = new(new CachedAssetsLoader(cache, new ResourcesAssetsLoader(true)));
        List<IAsset<Prices>> loaded = [];
        provider.LoadAsset<Prices>("Prices", loaded.Add);
        world.Step(.02f);
        // The cache answers within the call: there is no step between this request and the count
        // of two.
        provider.LoadAsset<Prices>("Prices", loaded.Add);

        Assert.Equal(2, loaded.Count);
        // Each request counts as a holder. The first release leaves the asset usable, and the
        // second takes it out of the cache.
        loaded[0].Release();
        Assert.NotNull(loaded[1].asset);
        loaded[1].Release();
        Assert.Null(cache.FindAsset<Prices>("Prices"));
    }

    [Fact]
    public void A_view_template_is_found_by_its_path_and_kind()
    {
        AssetsProvider provider = new(new ResourcesAssetsLoader(true));
        List<object?> found = [];
        new PrefabLoader<Component>("Tests/Signpost", provider).Load(found.Add);
        // The view at this path is a Probe, so asking for another kind gives null. So does the
        // path in small letters below, as case matters.
        new PrefabLoader<ResourcesAssetsUnloader>("Tests/Signpost", provider).Load(found.Add);
        new PrefabLoader<Component>("tests/signpost", provider).Load(found.Add);
        world.Step(.02f);

        Assert.Equal([null, null], found[1..]);
        SceneObject parent = new("parent");
        Component view = ((IViewTemplate<Component>)found[0]!).Instantiate(parent.transform);
        Assert.Equal("parent/signpost", view.sceneObject.path);
        // The view has heard both events by the time Instantiate returns, without a step of the
        // world.
        Assert.Equal(["signpost created", "signpost enabled"], Assert.IsType<Probe>(view).Heard);
    }

    private sealed record Prices(int gold);

    private sealed record Picture(int number);

    /// <summary>
    /// It is source and clean-up in one, so a single registration lets the test count both kinds of
    /// calls.
    /// </summary>
    private sealed class Pictures : IResourceSource<Picture>, IUnusedResources
    {
        public int Unloaded { get; private set; }
        public int CleanUps { get; private set; }

        public Picture? Load(string path) => null;

        public IReadOnlyList<Picture> LoadAll(string folder) => [new(1), new(2), new(3)];

        public void Unload(Picture resource) => Unloaded++;

        public void UnloadUnused() => CleanUps++;
    }

    private sealed class SignpostTemplate : ViewTemplate<Probe>
    {
        public override string path => "Tests/Signpost";

        protected override SceneObject Build(Transform? parent)
        {
            SceneObject top = new("signpost", parent);
            // Each built view gets a list of its own, so it records only its own events.
            top.Add(new Probe { Heard = [] });
            return top;
        }
    }
}
