// Declares the namespaces that every file may use, whether or not they have types yet.
namespace orvel.game { }

namespace OrvelCore { }

namespace UnMatch { }

namespace Velkit { }

namespace Velkit.Actions { }

namespace Velkit.Effects { }

namespace Velkit.Net { }

namespace Velkit.Purchase { }

namespace Velkit.UI { }

namespace Velkit.Utils { }
