/*
 * Builds a repeatable load for the engine and moves it by one frame per Step. The constructor
 * needs a running engine: it sets up the cameras and the canvas, loads a scene, clones units and
 * bullets from templates and fills the interface. Positions follow from an index instead of
 * chance, so two runs do the same work.
 */
using Brenk;

namespace Bench;

/// <summary>A running battle as far as the engine sees it: 60 guests and 20 towers, 150 bullets, 30 texts, 400 pictures of the interface.</summary>
sealed class BattleScene
{
    static readonly string[] Guests = ["2001", "2002", "2003", "2004"], Towers = ["1001", "1002", "1003", "1004", "1005"];

    readonly List<SceneObject> moving = [];
    float time;

    public BattleScene()
    {
        const int ui = 4;
        new SceneObject("events").Add<EventSystem>();
        // Layer 4 is the interface: this camera's mask leaves out bit 16, and the interface
        // camera's mask holds nothing else.
        new SceneObject("camera") { Position = new Vector3(0, 20, -14), Euler = new Vector3(55, 0, 0) }
            .Add(new Camera { IsMain = true, Orthographic = true, HalfHeight = 9.2f, Near = -20, Far = 80, Mask = ~(1 << ui) });
        var interfaceCamera = new SceneObject("interface camera").Add(new Camera { Orthographic = true, Depth = 1, Clear = CameraClear.Depth, Mask = 1 << ui });
        var canvas = new SceneObject("canvas") { Layer = ui }.Add(new Canvas { Mode = CanvasMode.Camera, Camera = interfaceCamera }).Owner;

        Scenes.Load("Scene/1.motor", now: true);
        for (var i = 0; i < 60; i++)
            moving.Add(Place($"Battle/Role/{Guests[i % Guests.Length]}.tmpl", i, "run"));
        for (var i = 0; i < 20; i++)
            Place($"Battle/Constellation/{Towers[i % Towers.Length]}.tmpl", i * 3, "attack_01");
        for (var i = 0; i < 150; i++)
            moving.Add(((SceneObject)Assets.Find("Battle/Bullet/1.tmpl")!).Clone(At(i), Quaternion.Identity));

        for (var i = 0; i < 400; i++)
        {
            var picture = new SceneObject("picture", canvas);
            picture.Add(new Image { Sprite = Assets.Find("atlas/uiMat.mat#coin") as Sprite, RaycastTarget = false });
            // 40 columns and 10 rows: picture 85 is in column 5 of row 2, at (-390, -40).
            picture.Rect!.AnchoredPosition = new Vector2(i % 40 * 26 - 520, i / 40 * 30 - 100);
            picture.Rect.SizeDelta = new Vector2(24, 24);
        }

        for (var i = 0; i < 30; i++)
        {
            var text = new SceneObject("text", canvas);
            text.Add(new Label { Text = "暴击 136", RaycastTarget = false });
            text.Rect!.AnchoredPosition = new Vector2(i % 6 * 150 - 400, i / 6 * 40 - 250);
        }
    }

    public void Step()
    {
        time += 1 / 30f;
        // The index in the list decides the place, so bullet 0, added after 60 guests, goes to
        // At(60). The offset grows to 2 and starts over, about every 60 steps.
        for (var i = 0; i < moving.Count; i++)
            moving[i].LocalPosition = At(i) + new Vector3(time % 2, 0, 0);
        Engine.Step();
    }

    /// <summary>
    /// Spreads indices over x from -15 to 15 and z from -8 to 8; 5 gives (-11, 0, 0). Places repeat
    /// after 31 * 17 = 527 indices, so the 210 moving objects share none.
    /// </summary>
    static Vector3 At(int i) => new(i * 7 % 31 - 15, 0, i * 5 % 17 - 8);

    static SceneObject Place(string template, int place, string clip)
    {
        var unit = ((SceneObject)Assets.Find(template)!).Clone(At(place), Quaternion.Identity);
        unit.GetInChildren<Animator>(inactive: false)!.Play(clip);
        return unit;
    }
}
