/*
 * Maps camera names to the cameras found under the roots of all scenes. The map is a snapshot:
 * InitWhenSceneChange refreshes it before it opens windows, which then look up their camera here.
 */
namespace OrvelCore;

/// <content>The cameras of the scene, for windows that one of them alone shows.</content>
public sealed partial class UI_Manager
{
    private readonly Dictionary<string, Camera> _cameraRegisterDic = [];

    public void RefreshRegisterCamera()
    {
        _cameraRegisterDic.Clear();
        var roots = World.Scenes.All.SelectMany(scene => scene.Roots);
        foreach (var camera in roots.SelectMany(root => root.GetComponentsInChildren<Camera>()))
        {
            // The first camera of a name stays; a later namesake is logged and left out, so
            // IsCameraRegister is false for it.
            if (!_cameraRegisterDic.TryAdd(camera.Object.Name, camera))
                Log.Error($"当前场景中存在同名Camera {camera.Object.Name},UI管理器中Camera注册异常");
        }
    }

    public bool IsCameraRegister(Camera camera) => _cameraRegisterDic.ContainsValue(camera);

    public bool IsCameraRegister(string cameraName) => _cameraRegisterDic.ContainsKey(cameraName);

    public Camera? GetRegisterCamera(string? name) => name == null ? null : _cameraRegisterDic.GetValueOrDefault(name).OrNull();

    /// <summary>
    /// The fallback of CreateAndAddWindowByName when no named camera is found.
    /// </summary>
    public Camera? GetDefaultRegisterCamera() => _cameraRegisterDic.Values.FirstOrDefault(camera => camera.Exists());
}
