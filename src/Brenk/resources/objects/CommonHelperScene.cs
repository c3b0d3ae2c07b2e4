using System.Diagnostics;
using System.Text;

namespace Brenk;

/// <summary>What <see cref="CommonHelper"/> does with scene objects, for tools.</summary>
public static class CommonHelperScene
{
    const string PopupCamera = "UICamera", PopupLayer = "PopupLayer";

    static EventSystem? mSilenced;

    static UIRect? LoadingBackground => CommonHelper.GetLoadingUICameraGO()?.Find("bg")?.Rect;

    static float DepthOf(SceneObject? camera) => camera?.Get<Camera>()?.Depth ?? -999;

    extension(CommonHelper)
    {
        /// <summary>The camera of a loading screen that a scene may bring along.</summary>
        public static SceneObject? GetLoadingUICameraGO() => Scenes.Find("Canvas/LoadingUICamera");

        /// <summary>What popups belong under in such a scene: the layer of whichever camera draws last.</summary>
        public static SceneObject? GetUIPopupParent()
        {
            var (loading, popups) = (CommonHelper.GetLoadingUICameraGO(), Scenes.Find(PopupCamera));
            var camera = loading != null && DepthOf(loading) >= DepthOf(popups) ? loading : popups;
            if (camera == null)
                Logger.LogError("GetUIPopupParent: can not find UI camera in scene!");
            return camera?.Find(PopupLayer) ?? camera;
        }

        /// <summary>Lets a picture cover the loading screen without changing its shape.</summary>
        public static void SetSameRateScreenBg(UIRect rt)
        {
            if (LoadingBackground is not { } background)
                return;

            var scale = Math.Max(background.Width / rt.Width, background.Height / rt.Height);
            (rt.Width, rt.Height) = (rt.Width * scale, rt.Height * scale);
            rt.Owner.LocalPosition = Vector3.Zero;
        }

        /// <summary>Makes it as wide as the loading screen.</summary>
        public static void SetAssemblyLengthAdaptScreen(UIRect rt) => rt.Width = LoadingBackground?.Width ?? rt.Width;

        /// <summary>Lets the interface hear fingers and keys, or not.</summary>
        public static void SetEventSystemInputEnabled(bool enabled)
        {
            mSilenced = mSilenced.OrNull() ?? EventSystem.Current;
            mSilenced?.Enabled = enabled;
            if (enabled)
                mSilenced = null;
        }

        /// <summary>The game has no such panel: its screens are written in scripts.</summary>
        public static SceneObject? ShowMsgPanel(string text, Action? action, Action? cancelAction, bool dontDestroy) => null;

        /// <summary>Grounds have no mesh for finding one's way, so everybody may stand where he is.</summary>
        public static Vector3 GetGroundPosition(Vector3 sourcePos, float maxDistance) => sourcePos;

        /// <summary>Visits everything below an object, branch by branch, and the object itself if asked for.</summary>
        public static void ForEachChildren(SceneObject? obj, Action<SceneObject> action, bool includeRoot)
        {
            if (!obj.IsAlive())
                return;

            if (includeRoot)
                action(obj);
            foreach (var child in obj.Children)
                CommonHelper.ForEachChildren(child, action, includeRoot: true);
        }

        public static void ForEachChildren(SceneObject? obj, string url, Action<SceneObject, string> action, bool includeRoot) =>
            CommonHelper.ForEachChildren(obj, child => action(child, url), includeRoot);

        /// <summary>Finds something by a path that begins with the object's own name.</summary>
        public static SceneObject? TransformFind(SceneObject go, string childPath)
        {
            if (childPath == go.Name)
                return go;

            return childPath.StartsWith(go.Name + "/", StringComparison.Ordinal) ? go.Find(childPath[(go.Name.Length + 1)..]) : null;
        }

        public static SceneObject? FindChild(SceneObject t, string childName) => UtilGameObject.FindChild(t, childName);

        /// <summary>All active objects of that name, on the object and below it.</summary>
        public static List<SceneObject> FindChildList(SceneObject t, string childName)
        {
            var found = new List<SceneObject>();
            CommonHelper.ForEachChildren(t, child =>
            {
                if (child.ActiveInHierarchy && child.Name == childName)
                    found.Add(child);
            }, includeRoot: true);
            return found;
        }

        /// <summary>With style 0 it stays where it is in the world, otherwise it keeps its local values.</summary>
        public static void SetParent(SceneObject t, SceneObject? parent, int style) => t.SetParent(parent, keepWorld: style == 0);

        public static void ResetTransform(SceneObject t, bool changeScale)
        {
            t.LocalPosition = Vector3.Zero;
            t.LocalRotation = Quaternion.Identity;
            if (changeScale)
                t.LocalScale = Vector3.One;
        }

        /// <summary>Puts it and all below on a layer; what is on it already keeps its children as they are.</summary>
        public static void SetGOLayer(SceneObject t, int layer)
        {
            if (t.Layer == layer)
                return;

            t.Layer = layer;
            foreach (var child in t.Children)
                CommonHelper.SetGOLayer(child, layer);
        }

        public static void DestroyChildren(SceneObject t, bool immediate)
        {
            if (immediate)
                UtilGameObject.ClearChildren(t);
            else
                UtilGameObject.RemoveAllChildren(t);
        }

        public static T AddComponent<T>(SceneObject go) where T : Component, new() => UtilGameObject.AddComponetIfNone<T>(go);

        public static List<Clip> GetAnimationClips(SceneObject go) =>
            [.. go.Get<ClipPlayer>()?.Select(state => state.Clip) ?? [], .. go.Get<Animator>()?.Clips ?? []];

        /// <summary>The part of its texture that a sprite shows, as shares of the texture.</summary>
        public static Rect GetSpriteUVRect(Sprite sprite)
        {
            var (pixels, texture) = (sprite.Pixels, sprite.Texture);
            return new Rect(pixels.X / texture.Width, pixels.Y / texture.Height, pixels.Width / texture.Width, pixels.Height / texture.Height);
        }

        public static void CopyMaterialProperty(Material material, Material initialMaterial, string propertyName, ShaderPropertyType propertyType)
        {
            if (!material.Has(propertyName) || !initialMaterial.Has(propertyName))
                return;

            switch (propertyType)
            {
                case ShaderPropertyType.Texture:
                    material.SetTexture(propertyName, initialMaterial.GetTexture(propertyName));
                    break;
                case ShaderPropertyType.Color:
                    material.SetColor(propertyName, initialMaterial.GetColor(propertyName));
                    break;
                case ShaderPropertyType.Vector:
                    material.SetVector(propertyName, initialMaterial.GetVector(propertyName));
                    break;
                case ShaderPropertyType.Float:
                    material.SetFloat(propertyName, initialMaterial.GetFloat(propertyName));
                    break;
            }
        }

        /// <summary>Makes an object of one of the game's own classes; null when that is not possible.</summary>
        public static object? CreateInstance(string className, object[]? parameters, string nameSpace)
        {
            try
            {
                var name = $"{nameSpace}.{className}";
                var type = typeof(CommonHelper).Assembly.GetType(name) ?? typeof(CommonHelperScene).Assembly.GetType(name);
                return type == null ? null : Activator.CreateInstance(type, parameters);
            }
            catch (Exception)       // there are many ways in which a class cannot be made
            {
                return null;
            }
        }

        /// <summary>Who called, from the caller upwards.</summary>
        public static string GetStackTraceInfo()
        {
            var text = new StringBuilder();
            foreach (var frame in new StackTrace(1, fNeedFileInfo: true).GetFrames())
                text.Append($"FileName = {frame.GetFileName()}, FullName = {frame.GetMethod()?.DeclaringType?.FullName}, MethodName = {frame.GetMethod()?.Name}, FileLineNumber = {frame.GetFileLineNumber()}\r\n");
            return text.ToString();
        }
    }
}
